// This app's own code for phones and tablets goes here, and runs after all other code. So far there is none.
export {}
