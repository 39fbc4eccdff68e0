// What this app does beyond the others, on phones and tablets: runs last of all.
export {}
