/** Runs after the app has started: the place for what only this app does. */
export function custom(): void {}
