/** Runs after the app has started: the place for what only this edition does. */
export function custom(): void {}
