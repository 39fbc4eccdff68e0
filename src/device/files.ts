import { Directory, Encoding, Filesystem } from '@capacitor/filesystem'

const place = { directory: Directory.Data, encoding: Encoding.UTF8 }

let former: Promise<unknown> = Promise.resolve()

/**
 * Runs one step after the other, because listing a folder fails while a file is removed. Returns `otherwise` if
 * the step fails.
 */
function inTurn<Result, Otherwise>(
  step: () => Promise<Result>,
  otherwise: Otherwise,
): Promise<Result | Otherwise> {
  const turn = former.then(step).catch(() => otherwise)
  former = turn
  return turn
}

/** The text files in the app's own folder. */
export const files = {
  read: (path: string): Promise<string | undefined> =>
    inTurn(async () => String((await Filesystem.readFile({ path, ...place })).data), undefined),
  /** Returns whether the file was written. */
  write: (path: string, data: string): Promise<boolean> =>
    inTurn(() => Filesystem.writeFile({ path, data, ...place }).then(() => true), false),
  names: (): Promise<string[]> =>
    inTurn(async () => {
      const { files } = await Filesystem.readdir({ path: '', directory: place.directory })
      return files.map(({ name }) => name)
    }, []),
  remove: (path: string): Promise<void> =>
    inTurn(() => Filesystem.deleteFile({ path, directory: place.directory }), undefined),
}
