import { Directory, Paths } from 'expo-file-system'

/** Where the picker and the new encoding leave their files. */
const FOLDERS = ['ImagePicker', 'ImageManipulator']

/** Pictures of identity papers on their way; a run that ended suddenly has left them. */
export function emptyPictureCache(): void {
  for (const name of FOLDERS) {
    const folder = new Directory(Paths.cache, name)
    if (folder.exists) folder.delete()
  }
}
