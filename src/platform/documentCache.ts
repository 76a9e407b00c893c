import { Directory, File, Paths } from 'expo-file-system'

const folder = () => new Directory(Paths.cache, 'documents')

/** Copies of documents that are looked at; a viewer opens them by their address. */
export const documentCache = {
  keep(name: string, content: Uint8Array): string {
    const file = new File(folder(), name)
    file.create({ intermediates: true, overwrite: true })
    file.write(content)
    return file.uri
  },

  empty(): void {
    if (folder().exists) folder().delete()
  },
}
