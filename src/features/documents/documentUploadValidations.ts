/*
 * Checks the fields of a document form one by one: type, country, state and number each yield a
 * validation response, built from rules whose first entry is true when the field is at fault. An
 * undefined choice counts as not made. The number is required only for types to which nameOfNumber
 * gives a name, and that name goes into the message.
 */
import type { TextKey } from '../../i18n/textKey'
import { checkRules, passed } from '../../ui/validation/validationResponse'
import { DOCUMENT_CATEGORIES, DOCUMENT_TYPES } from './documentTypes'

/** The code of the type, and that of its category. */
interface DocumentTypeChoice {
  documentCategoryCode?: string
  documentCode?: string
}

export const documentUploadValidations = {
  validateDocumentType: (type: DocumentTypeChoice | undefined) =>
    checkRules([!type?.documentCategoryCode, 'documentUpload.selectTypeError']),

  validateDocumentCountry: (country: { code?: string } | undefined) =>
    checkRules([!country?.code, 'addressUpdate.countryError']),

  validateDocumentState: (state: { stateCode?: string } | undefined) =>
    checkRules([!state?.stateCode, 'addressUpdate.stateError']),

  validateDocumentNumber(number: string | undefined, type: DocumentTypeChoice | undefined) {
    // Called by the object's name and not through this, so the method also works when handed on by
    // itself.
    const nameKey = documentUploadValidations.nameOfNumber(type)
    return nameKey ? checkRules([!number, 'forms.isRequired', nameKey]) : passed
  },

  /** Key of the number's name, for the types that cannot do without one. */
  nameOfNumber(type: DocumentTypeChoice | undefined): TextKey | undefined {
    if (type?.documentCategoryCode === DOCUMENT_TYPES.SSN.code) return 'documentUpload.documentType.SSN'
    if (type?.documentCategoryCode === DOCUMENT_TYPES.VATID.code) return 'docUpload.VATAndTaxInfoId'
    if (type?.documentCode === DOCUMENT_CATEGORIES.TAX) return 'docUpload.docNum'
    return undefined
  },
}
