import { Directory, Encoding, Filesystem } from '@capacitor/filesystem'

const place = { directory: Directory.Data, encoding: Encoding.UTF8 }

/** Text files in the app's own folder. */
export const files = {
  async read(path: string): Promise<string | undefined> {
    const file = await Filesystem.readFile({ path, ...place }).catch(() => undefined)
    return file && String(file.data)
  },
  /** Answers whether the file is stored. */
  write: (path: string, data: string): Promise<boolean> =>
    Filesystem.writeFile({ path, data, ...place }).then(
      () => true,
      () => false,
    ),
  names: (): Promise<string[]> =>
    Filesystem.readdir({ path: '', directory: place.directory }).then(
      ({ files }) => files.map(({ name }) => name),
      () => [],
    ),
  remove: (path: string): Promise<void> =>
    Filesystem.deleteFile({ path, directory: place.directory }).catch(() => {}),
}
