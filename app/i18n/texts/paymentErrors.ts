const declined = 'Your card was declined. Please try another one, or ask your bank why.'
const number = 'This card number is not right. Please check it.'
const securityCode = 'The security code of your card is not right. Please check it.'
const expiry = 'The expiry date of your card is not right. Please check it.'

/** By the payment provider's code for an error, or by its name for the field that it did not accept. */
export const paymentErrors = {
  card_declined: declined,
  do_not_honor: declined,
  generic_decline: declined,
  insufficient_funds: 'There are not enough funds on your card. Please try another one.',
  expired_card: 'Your card has expired. Please try another one.',
  incorrect_number: number,
  invalid_number: number,
  incorrect_cvc: securityCode,
  invalid_cvc: securityCode,
  invalid_expiry_month: expiry,
  invalid_expiry_year: expiry,
  incorrect_zip: 'This ZIP code does not belong to your card. Please check it.',
  authentication_required: 'Your bank wants you to confirm this payment. Please try again.',
  processing_error: 'Your card could not be charged just now. Please try again in a moment.',
  account_number: 'This bank account number is not right. Please check it.',
  routing_number: 'Your bank was not found. Please check its routing number, sort code or transit number.',
  ssn_last_4: 'These digits of your social security number are not right. Please check them.',
  first_name: 'Your first name was not accepted. Please check it.',
  last_name: 'Your last name was not accepted. Please check it.',
  email: 'Your email address was not accepted. Please check it.',
  line1: 'This street was not accepted. Please check your address.',
  city: 'This city was not accepted. Please check your address.',
  state: 'This state was not accepted. Please check your address.',
  postal_code: 'This ZIP code was not accepted. Please check your address.',
} as const
