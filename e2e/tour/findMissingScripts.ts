import type { Browser } from '@playwright/test'
import { languageRegistry } from '../../src/i18n/languageRegistry'

/** A letter of each script that not every machine can draw. */
const SCRIPTS: Record<string, { name: string; letter: string } | undefined> = {
  ar: { name: 'Arabic', letter: 'ع' },
  hi: { name: 'Devanagari', letter: 'अ' },
  ru: { name: 'Cyrillic', letter: 'Ж' },
  ta: { name: 'Tamil', letter: 'அ' },
}

/** Runs in a page: without a font every letter is the same box. */
function isDrawn(letter: string): boolean {
  const [drawn, box] = [letter, '\u{10ffff}'].map((text) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 60, height: 60 })
    const pen = canvas.getContext('2d')!
    pen.font = '40px sans-serif'
    pen.fillText(text, 5, 45)
    return canvas.toDataURL()
  })
  return drawn !== box
}

/** The scripts of these languages that this machine has no font for. */
export async function findMissingScripts(browser: Browser, codes: readonly string[]): Promise<string[]> {
  const page = await browser.newPage()
  const missing: string[] = []
  for (const language of new Set(codes.map((code) => languageRegistry.getLanguage(code)))) {
    const script = SCRIPTS[language]
    if (script && !(await page.evaluate(isDrawn, script.letter))) missing.push(script.name)
  }
  await page.close()
  return missing
}
