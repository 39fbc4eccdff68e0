import { Directory, Encoding, Filesystem } from '@capacitor/filesystem'

const place = { directory: Directory.Data, encoding: Encoding.UTF8 }

let former: Promise<unknown> = Promise.resolve()

/** One step at a time: a folder can't be listed while a file is taken out of it. */
function inTurn<Result, Otherwise>(
  step: () => Promise<Result>,
  otherwise: Otherwise,
): Promise<Result | Otherwise> {
  const turn = former.then(step).catch(() => otherwise)
  former = turn
  return turn
}

/** Text files in the app's own folder. */
export const files = {
  read: (path: string): Promise<string | undefined> =>
    inTurn(async () => String((await Filesystem.readFile({ path, ...place })).data), undefined),
  /** Answers whether the file is stored. */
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
