import { translator } from './translator'

/** What a highlight of a lot or a sale is called. The service still sends a scheme's former name. */
export const highlightName = (description = ''): string =>
  translator.trServiceData(description.toLowerCase() === 'motability' ? 'EX-MOTABILITY' : description)
