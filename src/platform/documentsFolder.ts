import { File, Paths } from 'expo-file-system'

/** Files that the application keeps; a name may carry one folder: "de/sold.mp3". */
export const documentsFolder = {
  /** Replaces an earlier file of that name; gives the address under which players and viewers open it. */
  write(name: string, content: Uint8Array): string {
    const file = new File(Paths.document, name)
    file.create({ intermediates: true, overwrite: true })
    file.write(content)
    return file.uri
  },

  find(name: string): string | null {
    const file = new File(Paths.document, name)
    return file.exists ? file.uri : null
  },
}
