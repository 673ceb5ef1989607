export const myQuickListings = {
  Title: 'Frondnote⚡️',
  ListingTitle: "{{groupId}}'s <bold>Frondnote⚡️</bold> link",
  ReceiveAmount: "You'll receive {{amount}}",
  NoInvoices: 'No invoices ready to be shared',
  purchased: 'Purchased',
  ShareAll: 'Share All',
} as const
