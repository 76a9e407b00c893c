/*
 * Keeps the browser files and the phone files they replace interchangeable, in two steps that need
 * each other. The type list makes the compiler compare each listed pair, but it can't notice a
 * pair that nobody listed. The test closes that gap when it runs: it searches the folder for
 * browser files and looks for each of them in the text of this very file. A new browser file
 * therefore needs an entry in the list before the test passes.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'

/** A browser's file stands in for the one of the phones: it exports the same, with the same types. The compiler checks it. */
type Fits<Twin extends Phone, Phone> = Twin

/**
 * The browser's module comes first, because it is the one that must be assignable to the other: an
 * export that it lacks or types incompatibly is a compile error, while an additional export
 * passes. These imports are types, so they vanish before the code runs and load neither module.
 * That also means that the test runner doesn't notice a pair that doesn't fit; only a type check
 * does. Write each path in single quotes, starting with "./" and without its extension, since the
 * test below looks for exactly that text.
 */
export type Twins = [
  Fits<typeof import('./platform/appLinks.web'), typeof import('./platform/appLinks')>,
  Fits<typeof import('./platform/backKey.web'), typeof import('./platform/backKey')>,
  Fits<typeof import('./platform/barcodes/prepareReader.web'), typeof import('./platform/barcodes/prepareReader')>,
  Fits<typeof import('./platform/barcodes/sharpenSight.web'), typeof import('./platform/barcodes/sharpenSight')>,
  Fits<typeof import('./platform/biometrics.web'), typeof import('./platform/biometrics')>,
  Fits<typeof import('./platform/browserSession.web'), typeof import('./platform/browserSession')>,
  Fits<typeof import('./platform/clearCookies.web'), typeof import('./platform/clearCookies')>,
  Fits<typeof import('./platform/device.web'), typeof import('./platform/device')>,
  Fits<typeof import('./platform/deviceCalendar.web'), typeof import('./platform/deviceCalendar')>,
  Fits<typeof import('./platform/devicePosition.web'), typeof import('./platform/devicePosition')>,
  Fits<typeof import('./platform/documentCache.web'), typeof import('./platform/documentCache')>,
  Fits<typeof import('./platform/documentsFolder.web'), typeof import('./platform/documentsFolder')>,
  Fits<typeof import('./platform/documentViewer.web'), typeof import('./platform/documentViewer')>,
  Fits<typeof import('./platform/formFile.web'), typeof import('./platform/formFile')>,
  Fits<typeof import('./platform/inTurn.web'), typeof import('./platform/inTurn')>,
  Fits<typeof import('./platform/ipAddress.web'), typeof import('./platform/ipAddress')>,
  Fits<typeof import('./platform/openingPage.web'), typeof import('./platform/openingPage')>,
  Fits<typeof import('./platform/orientation.web'), typeof import('./platform/orientation')>,
  Fits<typeof import('./platform/outsidePage.web'), typeof import('./platform/outsidePage')>,
  Fits<typeof import('./platform/ownRun.web'), typeof import('./platform/ownRun')>,
  Fits<typeof import('./platform/pageLanguage.web'), typeof import('./platform/pageLanguage')>,
  Fits<typeof import('./platform/pageMemory.web'), typeof import('./platform/pageMemory')>,
  Fits<typeof import('./platform/PdfView.web'), typeof import('./platform/PdfView')>,
  Fits<typeof import('./platform/pictureCache.web'), typeof import('./platform/pictureCache')>,
  Fits<typeof import('./platform/pictures.web'), typeof import('./platform/pictures')>,
  Fits<typeof import('./platform/pressClock.web'), typeof import('./platform/pressClock')>,
  Fits<typeof import('./platform/pushService.web'), typeof import('./platform/pushService')>,
  Fits<typeof import('./platform/randomBytes.web'), typeof import('./platform/randomBytes')>,
  Fits<typeof import('./platform/reachability.web'), typeof import('./platform/reachability')>,
  Fits<typeof import('./platform/readBuildSettings.web'), typeof import('./platform/readBuildSettings')>,
  Fits<typeof import('./platform/screenSecrecy.web'), typeof import('./platform/screenSecrecy')>,
  Fits<typeof import('./platform/secureStorage.web'), typeof import('./platform/secureStorage')>,
  Fits<typeof import('./platform/sendRequest.web'), typeof import('./platform/sendRequest')>,
  Fits<typeof import('./platform/sessionSecrets.web'), typeof import('./platform/sessionSecrets')>,
  Fits<typeof import('./platform/shareText.web'), typeof import('./platform/shareText')>,
  Fits<typeof import('./platform/sound.web'), typeof import('./platform/sound')>,
  Fits<typeof import('./platform/subtleCrypto.web'), typeof import('./platform/subtleCrypto')>,
  Fits<typeof import('./platform/unlessElsewhere.web'), typeof import('./platform/unlessElsewhere')>,
  Fits<typeof import('./platform/WebViewWrapper.web'), typeof import('./platform/WebViewWrapper')>,
  Fits<typeof import('./ui/drawing.web'), typeof import('./ui/drawing')>,
  Fits<typeof import('./ui/focusQuietly.web'), typeof import('./ui/focusQuietly')>,
  Fits<typeof import('./ui/installFocusRing.web'), typeof import('./ui/installFocusRing')>,
  Fits<typeof import('./ui/leadKeysInto.web'), typeof import('./ui/leadKeysInto')>,
  Fits<typeof import('./ui/GestureGround.web'), typeof import('./ui/GestureGround')>,
  Fits<typeof import('./ui/form/bringIntoSight.web'), typeof import('./ui/form/bringIntoSight')>,
  Fits<typeof import('./ui/map/MapCanvas.web'), typeof import('./ui/map/MapCanvas')>,
  Fits<typeof import('./ui/map/MapPlace.web'), typeof import('./ui/map/MapPlace')>,
  Fits<typeof import('./ui/PauseWhileHidden.web'), typeof import('./ui/PauseWhileHidden')>,
  Fits<typeof import('./ui/Picture.web'), typeof import('./ui/Picture')>,
  Fits<typeof import('./ui/Plane.web'), typeof import('./ui/Plane')>,
  Fits<typeof import('./ui/RefreshableScroll.web'), typeof import('./ui/RefreshableScroll')>,
  Fits<typeof import('./ui/keepRowOrder.web'), typeof import('./ui/keepRowOrder')>,
  Fits<typeof import('./ui/scenes/keepScene.web'), typeof import('./ui/scenes/keepScene')>,
  Fits<typeof import('./ui/scenes/Scene.web'), typeof import('./ui/scenes/Scene')>,
  Fits<typeof import('./ui/typeface.web'), typeof import('./ui/typeface')>,
  Fits<typeof import('./ui/Wheel.web'), typeof import('./ui/Wheel')>,
]

// An entry whose file is gone is not noticed here, but by the compiler, which can't resolve the
// import.
it('lists every browser twin above', () => {
  // The paths come back relative to this folder, subfolders included, such as
  // "ui/map/MapPlace.web.tsx". The pattern wants ".web" right before the extension, so a test
  // named "x.web.test.ts" would not count as a twin.
  const twins = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' }).filter((file) => /\.web\.tsx?$/.test(file))
  // The list is read as source text because nothing of a type is left at run time to go through.
  const list = readFileSync(import.meta.filename, 'utf8')
  // Only the last extension is cut off: "ui/Wheel.web.tsx" is looked for as './ui/Wheel.web', so
  // the phone's './ui/Wheel' can't pass for it. The quotes belong to the search, or a path could
  // be found inside a longer one. Comparing the leftovers with an empty list makes a failure name
  // the files that are missing.
  expect(twins.filter((file) => !list.includes(`'./${file.replace(/\.tsx?$/, '')}'`))).toEqual([])
})
