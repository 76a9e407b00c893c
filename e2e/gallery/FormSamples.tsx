/*
 * Shows a whole form and, on a second card, the special fields for phone, date, lists and ZIP
 * code. The form's answers are held by useFormAnswers and reach this component on submit, when a
 * greeting is set from the user's entry. The special fields do not belong to that form: those that
 * can be changed each have their own state here.
 */
import { useState } from 'react'
import { Card } from '../../src/ui/Card'
import { DateField } from '../../src/ui/DateField'
import { DropdownField } from '../../src/ui/DropdownField'
import { MultiSelectList } from '../../src/ui/MultiSelectList'
import { Form } from '../../src/ui/form/Form'
import { useFormAnswers } from '../../src/ui/form/useFormAnswers'
import { PhoneNumberField } from '../../src/ui/PhoneNumberField'
import type { Phone } from '../../src/ui/phoneNumber'
import { Text } from '../../src/ui/Text'
import { ZipField } from '../../src/ui/ZipField'

/**
 * Split at the spaces into 14 options whose name is also their key. Only one-word states fit: New
 * York would become two entries.
 */
const states = 'Alabama Alaska Arizona Arkansas California Colorado Connecticut Delaware Florida Georgia Hawaii Idaho Illinois Indiana'

export function FormSamples() {
  // Partial, because only the country is known at first. The error waits until there is a number
  // that is not valid, so the empty field shows none.
  const [phone, setPhone] = useState<Partial<Phone>>({ twoCharCountryCode: 'DE' })
  const [born, setBorn] = useState<Date>()
  const [state, setState] = useState('')
  // A yard that is switched off stays in the record as false, so the field's text is filtered by
  // value and not by key: Alabama on, Alaska on, Alabama off leaves just "Alaska".
  const [yards, setYards] = useState<Partial<Record<string, boolean>>>({})
  const [isChoosingYards, setChoosingYards] = useState(false)
  // One function serves both ends: a press on the field opens the list, and the list's own close
  // button calls it again to remove it.
  const toggleYards = () => setChoosingYards(!isChoosingYards)
  // Empty until the form is submitted, and the greeting is not drawn while it is empty.
  const [answer, setAnswer] = useState('')
  // The keys must match the names of the fields below, as these tie each field to its answer. The
  // cast on born is needed because a bare undefined would not let the type hold a date later.
  const form = useFormAnswers({ user: '', password: '', country: '', born: undefined as Date | undefined, hasTerms: false })
  return (
    <>
      <Card title="Form">
        <Form
          form={form}
          fields={[
            { name: 'user', kind: 'email', label: 'E-mail', required: true, rules: ['isEmail', 'isMaxLength:80'], testId: 'formUser' },
            { name: 'password', kind: 'password', label: 'Password', required: true, rules: ['isMinLength:5'], testId: 'formPassword' },
            {
              name: 'country',
              kind: 'list',
              label: 'Country',
              required: true,
              options: [
                { key: 'DE', text: 'Germany' },
                { key: 'US', text: 'United States' },
              ],
              testId: 'formCountry',
            },
            { name: 'born', kind: 'date', label: 'Born', required: true, testId: 'formBorn' },
            { name: 'hasTerms', kind: 'tick', label: 'I have read the terms', required: true, testId: 'formTerms' },
          ]}
          submitText="Sign in"
          onSubmit={({ user }) => setAnswer(`Welcome, ${user}`)}
          testId="formSubmit"
        />
        {answer && (
          <Text variant="small" color="textMuted" testID="formAnswer">
            {answer}
          </Text>
        )}
      </Card>
      <Card title="Special fields">
        <PhoneNumberField
          label="Phone"
          phone={phone}
          onChange={setPhone}
          error={phone.phoneNumber && !phone.isValid ? 'Phone Number is not valid' : undefined}
        />
        <DateField label="Date of birth" date={born} onChange={setBorn} latest={new Date(2008, 0, 1)} />
        <DropdownField label="State" defaultText="Select a state" options={states.split(' ').map((name) => ({ key: name, text: name }))} chosen={state} onChoose={setState} />
        <DropdownField
          label="Yards"
          defaultText="Select yards"
          dropdownText={Object.keys(yards).filter((name) => yards[name]).join(', ')}
          onPress={toggleYards}
        >
          {isChoosingYards && (
            <MultiSelectList
              data={states.split(' ').map((name) => ({ key: name, label: name }))}
              selectedItems={yards}
              onItemPress={(name) => setYards({ ...yards, [name]: !yards[name] })}
              onClosePress={toggleYards}
            />
          )}
        </DropdownField>
        <DropdownField label="Port" defaultText="Select a port" icon="map-marker" disabled />
        <ZipField buttonText="Sort by ZIP" onSubmit={() => {}} />
      </Card>
    </>
  )
}
