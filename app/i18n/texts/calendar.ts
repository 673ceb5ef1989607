export const calendar = {
  DefaultSelectDayPlaceholder: 'Please select a day',
  DefaultSelectTimePlaceholder: 'Please select hour & minutes',
  Book: 'Book {{hours}}h',
  TheMorning: 'Morning',
  TheAfternoon: 'Afternoon',
  TheEvening: 'Evening',
  TheFullDay: 'Full day',
  RentalDay: 'Select a date',
  ShowMore: 'Show more...',
  SelectTime: 'Pick your time',
} as const
