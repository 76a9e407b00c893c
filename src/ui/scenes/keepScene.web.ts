import { Asset } from 'expo-asset'

/** A browser without a connection draws only what some picture of the page still holds. */
const kept: HTMLImageElement[] = []

/** Loads a drawing that will be needed when nothing can be loaded any more. */
export function keepScene(file: number): void {
  const picture = new Image()
  picture.src = Asset.fromModule(file).uri
  kept.push(picture)
}
