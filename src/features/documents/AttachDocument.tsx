import { useQuery } from '@tanstack/react-query'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { openLink } from '../../platform/openLink'
import type { DocumentType, MemberDocument } from '../../services/documentConverters'
import { documentsApi } from '../../services/documentsApi'
import { useQueryScope } from '../../shell/useQueryScope'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { Member } from '../../state/appState'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { countryStore } from '../../state/site/countryStore'
import { BrandButton } from '../../ui/BrandButton'
import { Card } from '../../ui/Card'
import { ErrorState } from '../../ui/ErrorState'
import { FormRows } from '../../ui/form/FormRows'
import { useFormAnswers } from '../../ui/form/useFormAnswers'
import { useSubmit } from '../../ui/form/useSubmit'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { choosePicture } from './choosePicture'
import { asksForPicture, documentFields, isVat, NO_ANSWERS, offeredTypes, toUpload, type DocumentAnswers } from './documentFields'
import { DOCUMENT_TYPES } from './documentTypes'
import type { UploadQueue } from './UploadQueue'

/** Codes of the place that most documents are from. */
export interface DocumentHome {
  country: string
  state: string
}

interface AttachDocumentProps {
  queue: UploadQueue
  /** Categories that are asked for; whatever the site takes without them. */
  asked?: readonly string[]
  /** A document that is on file and gets another picture: nothing else is asked. */
  replaced?: MemberDocument
  /** Where a form around this one, or before it, asks for it. */
  home?: DocumentHome
  /** The document has joined the others. */
  onAttached?: () => void
}

const NO_TYPES: readonly DocumentType[] = []

/** Most documents are from where the member lives. */
function homeOf(details: Member['details'], { isGlobalStack }: SiteDefinition) {
  if (isGlobalStack) return { country: details?.physicalAddress?.countryType?.code ?? details?.country ?? '' }
  return { country: details?.physicalCountry ?? '', state: details?.physicalState ?? '' }
}

function attachText({ documentCategoryCode }: Partial<DocumentType>, { knowsPapersByNumber }: SiteDefinition): string {
  if (knowsPapersByNumber && documentCategoryCode === DOCUMENT_TYPES.SSN.code) return i18n.translate('documentUpload.uploadSSN')
  if (knowsPapersByNumber && documentCategoryCode === DOCUMENT_TYPES.VATID.code) return i18n.translate('documentUpload.uploadVATID')
  return i18n.translate('documentUpload.attachFiles')
}

/** Which files can be sent. */
function FileNote() {
  const isGlobalStack = useAppState((state) => state.siteConfig.isGlobalStack)
  return (
    <Text variant="note" color="textMuted">
      {isGlobalStack
        ? fillText('global.licenseUploadCommonMessageGStack', { size: 20 })
        : fillText('global.licenseUploadCommonMessage', { size: 10 })}
    </Text>
  )
}

/** In place of the form, where one document may be enough: opens it for another. */
export const AttachAnother = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.another}>
    <BrandButton kind="quiet" icon="plus" text={i18n.translate('documentUpload.attachFiles')} onSubmit={onPress} testId="attachAnother" />
    <FileNote />
  </View>
)

/** For numbers that need no picture: with one, alone, or not at all. */
const askForPicture = (type: DocumentType) =>
  new Promise<boolean | undefined>((resolve) => {
    const attach = i18n.translate('documentUpload.attachFiles')
    const goOn = i18n.translate('global.continue')
    const title = type.documentCategoryCode === DOCUMENT_TYPES.SSN.code ? 'documentUpload.uploadSSN' : 'documentUpload.uploadVATID'
    const message = i18n.translate('documentUpload.uploadVATIDSSNMessage')
    showAlert(i18n.translate(title), message.replace('#{attachFiles}', attach).replace('#{continue}', goOn), [
      { text: attach, onPress: () => resolve(true) },
      { text: goOn, onPress: () => resolve(false) },
      { text: i18n.translate('global.close'), style: 'cancel', onPress: () => resolve(undefined) },
    ])
  })

/** Asks for the facts of a document and its picture, and puts it to the others that will be sent. */
export const AttachDocument = observer(function AttachDocument({ queue, asked, replaced, home, onAttached }: AttachDocumentProps) {
  const site = useAppState((state) => state.siteConfig)
  const hasFacts = !replaced && !!(site.isGlobalStack || site.enableMds)
  const form = useFormAnswers<DocumentAnswers>({ ...NO_ANSWERS, ...homeOf(appStateStore.getState().auth.user?.details, site) })
  const [countryCode, typeCode, isMemberAddress, vatCountry] = form.watch(['country', 'type', 'isMemberAddress', 'vatCountry'])
  const countries = countryStore.getCountriesList()

  const { country: homeCountry, state: homeState } = home ?? {}
  useEffect(() => {
    if (homeCountry === undefined) return
    form.setValue('country', homeCountry)
    form.setValue('state', homeState ?? '')
  }, [homeCountry, homeState, form])

  useEffect(() => {
    if (hasFacts) countryStore.loadIfMissing()
  }, [hasFacts])

  const typesOf = site.isGlobalStack ? countryCode : ''
  const { data: knownTypes, error: typesFailure, refetch: readTypes } = useQuery({
    ...useQueryScope('documentTypes', typesOf),
    queryFn: () => documentsApi.getTypes(typesOf),
    enabled: hasFacts,
  })
  // A document on file keeps its type: it gets a picture, even where a new one of its kind may go without.
  const allTypes = (hasFacts && knownTypes) || NO_TYPES
  const { data: vatStates = [] } = useQuery({
    ...useQueryScope('states', vatCountry),
    queryFn: () => documentsApi.getStates(vatCountry),
    enabled: isVat(typeCode, site) && !!vatCountry,
  })
  const types = offeredTypes(allTypes, site, asked)
  const type = types.find(({ documentCategoryCode }) => documentCategoryCode === typeCode)

  // Each country of the global stack has types of its own, of which most members want the same one.
  useEffect(() => {
    if (!site.isGlobalStack || !allTypes.length) return
    const usual = countryCode === 'FIN' ? DOCUMENT_TYPES.SSN.code : DOCUMENT_TYPES.PSPRT.code
    form.setValue('type', allTypes.some(({ documentCategoryCode }) => documentCategoryCode === usual) ? usual : '')
  }, [site, allTypes, countryCode, form])

  // What was wrong was said of the number that the former type has.
  useEffect(() => form.clearErrors('number'), [typeCode, form])

  const onlyType = types.length === 1 ? types[0].documentCategoryCode : undefined
  useEffect(() => {
    if (onlyType) form.setValue('type', onlyType)
  }, [onlyType, form])

  const choices = {
    site, countries, types, vatStates,
    states: countryStore.getCountryStatesList().filter((state) => state.countryCode === countryCode),
    forget: (name: 'state' | 'vatState') => form.setValue(name, ''),
  }

  async function attach(answers: DocumentAnswers) {
    const upload = hasFacts ? toUpload(answers, choices) : { replaced }
    const wish = asksForPicture(type, site)
    const hasPicture = wish === 'ifWanted' ? await askForPicture(type!) : wish === 'always'
    if (hasPicture === undefined) return
    // The next document is mostly from the same place.
    const askForNext = () => form.reset({ ...NO_ANSWERS, country: answers.country, state: answers.state, type: onlyType ?? '' })
    const picture = hasPicture
      ? await choosePicture((isReading) => {
          queue.setReading(isReading)
          // Whoever goes on while a large picture is read keeps what he answers.
          if (isReading) askForNext()
        })
      : undefined
    if (hasPicture && !picture) return
    queue.add(upload, picture)
    if (!hasPicture) askForNext()
    onAttached?.()
  }

  const fields = hasFacts ? documentFields({ type: typeCode, isMemberAddress }, choices) : []
  const submit = useSubmit({ form, fields, onSubmit: attach })
  // Lists without an entry would keep the member from going on, and not say why.
  if (hasFacts && (typesFailure || countryStore.hasFailed)) {
    const readAgain = () => {
      countryStore.loadIfMissing()
      if (typesFailure) void readTypes()
    }
    return (
      <Card>
        <ErrorState failure={typesFailure} onRetry={readAgain} />
      </Card>
    )
  }
  const memberServices = i18n.translate('global.memberServicesEmail')
  return (
    <Card>
      {hasFacts && <FormRows form={form} fields={fields} submit={submit} />}
      <BrandButton kind="quiet" icon="attachment" text={attachText(type ?? {}, site)} busy={queue.isReading} onSubmit={() => void submit()} testId="attachDocument" />
      <FileNote />
      {site.knowsPapersByNumber && (
        <Text variant="note" color="textMuted">
          {i18n.translate('global.licenseUploadCommonMessageEmail')}
          <Text variant="note" color="link" role="link" onPress={() => void openLink(`mailto:${memberServices}`)}>
            {memberServices}
          </Text>
        </Text>
      )}
    </Card>
  )
})

const styles = StyleSheet.create({
  another: { gap: 10, paddingHorizontal: theme.spacing.md, paddingBottom: theme.spacing.md },
})
