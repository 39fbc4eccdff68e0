// This app's own code for phones and tablets, which runs after all other code.
export {}
