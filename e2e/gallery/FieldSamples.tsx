import { useState } from 'react'
import { Card } from '../Card'
import { IconButton } from '../IconButton'
import { TextInputField } from '../TextInputField'

export function FieldSamples() {
  const [search, setSearch] = useState('')
  const [mail, setMail] = useState('anna.berger@example')
  return (
    <Card title="Fields">
      <TextInputField
        aria-label="Search vehicles"
        placeholder="Make, model, VIN or lot number"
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
        error="E-mail  must hold a name, an @ and a domain"
      />
      <TextInputField label="Member number" inputText="1048576" editable={false} />
    </Card>
  )
}
