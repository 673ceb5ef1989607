export const faq = {
  Title: 'Help Center',
} as const
