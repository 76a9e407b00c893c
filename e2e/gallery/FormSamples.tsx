import { useState } from 'react'
import { Card } from '../Card'
import { CardNumberField } from '../CardNumberField'
import { DateField } from '../DateField'
import { DropdownField } from '../DropdownField'
import { Form } from '../Form'
import { FormTextField } from '../FormTextField'
import { PhoneNumberField } from '../PhoneNumberField'
import type { Phone } from '../phoneNumber'
import { Text } from '../Text'
import { ZipField } from '../ZipField'

const states = 'Alabama Alaska Arizona Arkansas California Colorado Connecticut Delaware Florida Georgia Hawaii Idaho Illinois Indiana'

export function FormSamples() {
  const [phone, setPhone] = useState<Partial<Phone>>({ twoCharCountryCode: 'DE' })
  const [born, setBorn] = useState<Date>()
  const [card, setCard] = useState('4242424242424242')
  const [state, setState] = useState('')
  const [answer, setAnswer] = useState('')
  return (
    <>
      <Card title="Form">
        <Form
          displayButton
          buttonDisplayText="Sign in"
          multipleAttempts="Yes"
          onSubmit={({ user }) => setAnswer(`Welcome, ${String(user)}`)}
          showErrorMessage={setAnswer}
          testId="formSubmit"
        >
          <FormTextField name="user" labelName="E-mail" required validations="isEmail,isMaxLength:80" testId="formUser" />
          <FormTextField name="password" type="password" labelName="Password" required validations="isMinLength:5" testId="formPassword" />
        </Form>
        <Text variant="small" color="textMuted" testID="formAnswer">
          {answer}
        </Text>
      </Card>
      <Card title="Special fields">
        <PhoneNumberField
          label="Phone"
          phone={phone}
          onChange={setPhone}
          error={phone.phoneNumber && !phone.isValid ? 'Phone Number is not valid' : undefined}
        />
        <DateField label="Date of birth" date={born} onChange={setBorn} latest={new Date(2008, 0, 1)} />
        <CardNumberField label="Card number" cardNumber={card} onChange={({ digits }) => setCard(digits)} />
        <DropdownField label="State" defaultText="Select a state" dropdownText={state} options={states.split(' ')} onChoose={setState} />
        <DropdownField label="Port" defaultText="Select a port" icon="map-marker" disabled />
        <ZipField buttonText="Sort by ZIP" onSubmit={() => {}} />
      </Card>
    </>
  )
}
