/*
 * Shows the text field in its main forms: with an icon and a trailing button, required with a
 * hint, with an error, and locked. The search and e-mail texts live in state here, while the other
 * fields are given fixed texts.
 */
import { useState } from 'react'
import { Card } from '../../src/ui/Card'
import { IconButton } from '../../src/ui/IconButton'
import { TextInputField } from '../../src/ui/TextInputField'

export function FieldSamples() {
  const [search, setSearch] = useState('')
  // Starts without a top-level domain to suit the error beside it. That error is a fixed prop and
  // does not follow the typing.
  const [mail, setMail] = useState('anna.berger@example')
  return (
    <Card title="Fields">
      <TextInputField
        aria-label="Search vehicles"
        placeholder="VIN or lot number"
        icon="search"
        inputText={search}
        onChange={setSearch}
        trailing={<IconButton icon="camera" size={20} label="Scan a barcode" />}
        testId="searchField"
      />
      <TextInputField label="First name" required inputText="Anna" hint="As on your driving licence" />
      <TextInputField
        label="E-mail"
        inputText={mail}
        onChange={setMail}
        keyboardType="email-address"
        error="E-mail is not valid."
      />
      <TextInputField label="Member number" inputText="1048576" editable={false} />
    </Card>
  )
}
