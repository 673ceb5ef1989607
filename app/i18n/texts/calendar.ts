export const calendar = {
  DefaultSelectDayPlaceholder: 'Please select a day',
  DefaultSelectTimePlaceholder: 'Please select hour & minutes',
  RentalDay: 'Select a date',
  ShowMore: 'Show more...',
  SelectTime: 'Pick your time',
} as const
