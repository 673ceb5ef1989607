export const cards = {
  Number: 'Card number',
  Expiry: 'Expiry date',
  SecurityCode: 'Security code',
  PostalCode: 'ZIP or postal code',
  PostalCodeRequired: 'Please enter the ZIP code of your card.',
  EndingIn: 'Card ending in {{ last4 }}',
  Saving: 'Saving your card...',
  Deleting: 'Deleting your card...',
  Saved: 'Your card has been saved.',
  Deleted: 'Your card has been deleted.',
  Options: 'Options of your card',
} as const
