/*
 * Draws a padded search field that holds its own text and hands each change to its parent, which
 * does the filtering.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { TextInputField } from './TextInputField'
import { theme } from './theme'

/** Narrows the list below it while somebody types. */
export function ListFilterSearchBar({ callback }: { callback: (text: string) => void }) {
  const [text, setText] = useState('')
  return (
    <View style={styles.bar}>
      <TextInputField
        icon="search"
        aria-label={i18n.translate('global.searchText')}
        placeholder={i18n.translate('global.searchText')}
        inputText={text}
        onChange={(typed) => {
          setText(typed)
          // Passes `typed` and not `text`, which keeps its earlier value until the next render.
          // There is no delay here, so the parent's work runs on each change.
          callback(typed)
        }}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        testId="listFilter"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: theme.spacing.md, paddingVertical: theme.spacing.sm, backgroundColor: theme.colors.background },
})
