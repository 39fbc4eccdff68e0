// A place for code that only this app has, on phones and tablets: it would run after all other code.
export {}
