export const language = {
  French: 'French',
  USEnglish: 'English',
  Title: 'Choose your language',
} as const
