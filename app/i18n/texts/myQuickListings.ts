export const myQuickListings = {
  Title: 'Frondnote⚡️',
  ListingTitle: "{{groupId}}'s <bold>Frondnote⚡️</bold> link",
  ReceiveAmount: "You'll receive {{amount}}",
  ReceiveLessShipping: "You'll receive {{amount}}, less the shipping",
  NoInvoices: 'No invoices ready to be shared',
  CreateInvoice: 'Create an invoice',
  purchased: 'Purchased',
  ShareAll: 'Share All',
} as const
