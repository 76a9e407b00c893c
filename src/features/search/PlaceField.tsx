import { navigation } from '../../shell/navigation'
import type { Navigator } from '../../shell/Navigator'
import { DropdownField } from '../../ui/DropdownField'
import { PickerPanel } from '../../ui/PickerPanel'
import { usePickerField } from '../../ui/usePickerField'
import { FacilityOptionList, type FacilityOptions } from './FacilityOptionList'

interface PlaceFieldProps {
  navigator: Navigator
  label: string
  /** The place that is in force, in words. */
  text: string
  places: FacilityOptions
  /** The choices open at the field, as those of the other fields do; a phone has a screen for them. */
  opensHere?: boolean
  testId: string
}

const HEIGHT = 420

/** Where the vehicle finder looks: at a yard, or around a postcode. */
export function PlaceField({ navigator, label, text, places, opensHere, testId }: PlaceFieldProps) {
  const picker = usePickerField()

  // However fast the presses follow each other, they open and close one picker.
  const isOnTop = () => navigation.isVisible(navigator.screenInstanceID)
  function close() {
    picker.close()
    if (!isOnTop()) navigator.pop(true)
  }
  const closing: FacilityOptions = {
    ...places,
    onChoose(yard) {
      close()
      places.onChoose(yard)
    },
    nearBySearchApplied(place) {
      close()
      places.nearBySearchApplied(place)
    },
  }

  function open() {
    if (opensHere) picker.open()
    else if (isOnTop()) navigator.push('FACILITYOPTIONLIST', closing, { title: label, immediate: true })
  }

  return (
    <>
      <DropdownField ref={picker.ref} label={label} dropdownText={text} onPress={open} testId={testId} />
      {picker.field && (
        <PickerPanel title={label} height={HEIGHT} field={picker.field} onClose={picker.close}>
          <FacilityOptionList {...closing} />
        </PickerPanel>
      )}
    </>
  )
}
