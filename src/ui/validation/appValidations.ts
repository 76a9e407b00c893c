import { addNewDeliveryAddress } from './addNewDeliveryAddress'
import { addressUpdateValidations } from './addressUpdateValidations'
import { biddingValidations } from './biddingValidations'
import { documentUploadValidations } from './documentUploadValidations'
import { paymentValidations } from './paymentValidations'
import { registrationValidations } from './registrationValidations'
import { virtualqValidations } from './virtualqValidations'

/** Checks of the same name differ between the groups, so they are called through their group. */
export const appValidations = {
  biddingValidations,
  paymentValidations,
  registrationValidations,
  addressUpdateValidations,
  documentUploadValidations,
  virtualqValidations,
  addNewDeliveryAddress,
}
