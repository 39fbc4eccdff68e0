// Changes files of the fresh projects; what a newer Capacitor no longer has is told, not skipped.
import { readFileSync, writeFileSync } from 'node:fs'

export type Change = [part: string, replacement: string]

/** Replaces each part of a file that is named on the left, everywhere. */
export function edit(path: string, changes: Change[]) {
  let content = readFileSync(path, 'utf8')
  for (const [part, replacement] of changes) {
    if (!content.includes(part)) throw new Error(`${path} no longer has ${part}`)
    content = content.replaceAll(part, () => replacement)
  }
  writeFileSync(path, content)
}
