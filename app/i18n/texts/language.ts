export const language = {
  French: 'French',
  USEnglish: 'English',
} as const
