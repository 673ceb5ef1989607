const words = 'the new leaf unfurls in damp moss and wants more light than a north window gives it'.split(' ')

/** As much as two people say to each other before a sale: the same in the chat and in what it is compared with. */
export const longTalk = Array.from(
  { length: 100 },
  (_, place) => `${place + 1}: ${words.slice(place % 7, 4 + ((place * 5) % 13)).join(' ')}`,
)
