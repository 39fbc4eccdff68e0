// Edits files of the new projects. A text that a newer Capacitor no longer has is an error.
import { readFileSync, writeFileSync } from 'node:fs'

export type Change = [part: string, replacement: string]

/** Replaces every occurrence of each `part`. */
export function edit(path: string, changes: Change[]) {
  let content = readFileSync(path, 'utf8')
  for (const [part, replacement] of changes) {
    if (!content.includes(part)) throw new Error(`${path} no longer has ${part}`)
    // The function keeps each "$" of the replacement as it is.
    content = content.replaceAll(part, () => replacement)
  }
  writeFileSync(path, content)
}
