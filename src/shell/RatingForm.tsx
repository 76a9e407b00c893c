/*
 * Asks the member for one to five stars and passes the answer on. Nothing is drawn until `layers`
 * reports rest; then the form appears as a modal. Cancel, the back action and submit all run
 * through `finish`, which records that the question was asked and calls `close`. The form does not
 * hide itself, so it stays until its parent reacts to that call.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { openLink } from '../platform/openLink'
import { commonApi } from '../services/commonApi'
import { appInfo, BRAND_CONFIG } from '../site/buildSettings'
import { storeRating } from '../state/storeRating'
import { BrandButton } from '../ui/BrandButton'
import { brandName } from '../ui/brandName'
import { FieldScroll } from '../ui/FieldScroll'
import { IconButton } from '../ui/IconButton'
import { layers } from '../ui/layers'
import { ModalOverlay } from '../ui/ModalOverlay'
import { Text } from '../ui/Text'
import { TextInputField } from '../ui/TextInputField'
import { theme } from '../ui/theme'
import { WhenFree } from '../ui/WhenFree'

const STARS = [1, 2, 3, 4, 5]

/** Fewer stars than this go to the business with a word on what went wrong, not to the store. */
const STORE_STARS = 3

export function RatingForm({ close }: { close: () => void }) {
  // Submitting untouched therefore counts as five stars and opens the store.
  const [stars, setStars] = useState(5)
  const [feedback, setFeedback] = useState('')
  // One or two stars show the text field; three already lead to the store.
  const isUnhappy = stars < STORE_STARS
  const [isWelcome, setWelcome] = useState(false)
  // Only now that it is loaded: before, the member may have begun his next bid.
  useEffect(() => void layers.untilAtRest().then(() => setWelcome(true)), [])

  // Cancelling counts as having been asked, just like submitting. The record is not awaited, so
  // the form closes at once.
  function finish() {
    void storeRating.rememberRequest()
    close()
  }
  // Closing comes first, so the member waits for neither the link nor the request; `stars` and
  // `feedback` are still the values of the render in which he pressed.
  function submit() {
    finish()
    if (!isUnhappy) void openLink(appInfo.andrAppURLMap[BRAND_CONFIG.USER_DEFAULT_SITECODE])
    // The rating is sent in both cases, and a failure stays silent because the form is already
    // gone. Text typed at two stars stays in `feedback` when the choice moves up to four, so it is
    // left out here: that sends rating 4 with an empty review.
    commonApi.postReview({ rating: stars, review: isUnhappy ? feedback : '' }).catch(() => {})
  }

  // Has to stay below the hooks, which must run in the same order on every render.
  if (!isWelcome) return null
  return (
    <WhenFree>
      <ModalOverlay onBack={finish}>
        <View style={styles.panel} testID="ratingForm">
          <FieldScroll contentContainerStyle={styles.content}>
            <Text variant="heading" heading={1}>
              {i18n.translate('rating.title').replace('Qarvel', brandName())}
            </Text>
            <Text color="textMuted">{i18n.translate('rating.hint')}</Text>
            <View style={styles.stars}>
              {STARS.map((count) => (
                <IconButton
                  key={count}
                  icon={count <= stars ? 'star' : 'star-outline'}
                  label={i18n.translate('rating.stars').replace('{0}', String(count))}
                  chosen={count === stars}
                  color={theme.colors.link}
                  size={36}
                  onPress={() => setStars(count)}
                  testId={`ratingStar${count}`}
                />
              ))}
            </View>
            {isUnhappy && (
              <TextInputField
                label={i18n.translate('rating.feedback')}
                inputText={feedback}
                onChange={setFeedback}
                maxLength={Infinity}
                multiline
                numberOfLines={4}
                height={96}
                testId="ratingFeedback"
              />
            )}
            <View style={styles.buttons}>
              <BrandButton text={i18n.translate('global.cancel')} kind="plain" onSubmit={finish} testId="ratingCancel" />
              <BrandButton text={i18n.translate('global.submit')} onSubmit={submit} testId="ratingSubmit" />
            </View>
          </FieldScroll>
        </View>
      </ModalOverlay>
    </WhenFree>
  )
}

/**
 * Needed by the styles below while the module loads, so it must come before them.
 */
const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    maxWidth: 500,
    maxHeight: '100%',
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.surface,
  },
  content: { gap: spacing.md, padding: spacing.lg },
  stars: { flexDirection: 'row', justifyContent: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: spacing.sm },
})
