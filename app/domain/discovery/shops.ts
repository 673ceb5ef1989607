/**
 * Builds the list of drop-off points, whose descriptions share one sentence; the discount comes as
 * ready text, so a percentage or a sum fits, and each entry adds its own ending after the shared
 * words.
 */
const description = (off: string) =>
  `Donate your clothes to the drop off point and get ${off} off your next full price purchase in store`

/** Drop-off points, each at its longitude and latitude. */
export const shops = [
  {
    id: 'leaf-corner-1',
    name: 'Leaf Corner',
    description: `${description('15%')}.`,
    location: [-0.1995799647582259, 51.51535236789104],
  },
  {
    id: 'leaf-corner-2',
    name: 'Leaf Corner',
    description: `${description('15%')}.`,
    location: [-0.1690995436705903, 51.487576928425405],
  },
  {
    id: 'potting_shed',
    name: 'Potting Shed',
    description: `${description('20£')}, 250£ and above.`,
    location: [-0.16005050319537217, 51.501506637844294],
  },
] as const
