export const FAQScreenContainer = () => null
