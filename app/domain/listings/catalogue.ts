/** A choice: what is stored or searched for, and the key of its text. */
export interface OptionItem<Key = string> {
  readonly key: Key
  readonly label: string
}

const yes = { key: 'yes', label: 'screen:listing:Yes' } as const
const no = { key: 'no', label: 'screen:listing:No' } as const

export const typeOfSales = [
  { key: 'sell', label: 'screen:listing:Type:Sell' },
  { key: 'auction', label: 'screen:listing:Type:Auction' },
] as const

export const plantTypeOptions = [
  { key: 'plant', label: 'screen:listing:PlantType:Plant' },
  { key: 'cutting', label: 'screen:listing:PlantType:Cutting' },
  { key: 'seed-corm', label: 'screen:listing:PlantType:SeedCorm' },
  { key: 'seedling', label: 'screen:listing:PlantType:Seedling' },
  { key: 'tissue-culture', label: 'screen:listing:PlantType:TissueCulture' },
] as const

/** What else can be said of a plant in the editor, and how its listing keeps that. */
export const additionalOptions = [
  { key: 'variegated', label: 'screen:listing:EditListingAdditional:Variegated', field: 'variegation', value: 'yes' },
  {
    key: 'aerial-roots',
    label: 'screen:listing:EditListingAdditional:AerialRoots',
    field: 'rooted',
    value: 'yes-aerial-only',
  },
  {
    key: 'terrestrial-roots',
    label: 'screen:listing:EditListingAdditional:TerrestrialRoots',
    field: 'rooted',
    value: 'yes-terrestrial',
  },
  { key: 'imported', label: 'screen:listing:EditListingAdditional:Imported', field: 'importedRecently', value: 'yes' },
] as const

export const rootedOptions = [
  no,
  { key: 'yes-terrestrial', label: 'screen:listing:Roots:YesTerrestrial' },
  { key: 'yes-aerial-only', label: 'screen:listing:Roots:YesAerialRootsOnly' },
] as const

export const yesOrNoOptions = [yes, no] as const
export const variegatedOptions = [yes, no, { key: 'reverted', label: 'screen:listing:Reverted' }] as const
export const trueOrFalseOptions = [
  { key: true, label: yes.label },
  { key: false, label: no.label },
] as const

/** Quick filters of the search. They are what sellers have typed, so some are not in the list of genera. */
export const popularGenuses = `
  aglaonema alocasia alternanthera anthurium apobalis arachis banisteriopsis calathea cercis citrus colocasia
  cyrtosperma epipremnum episcia florida homalomena hoyas monstera murraya orchid pachira passiflora peperomia
  philodendron pinguicula piper platycerium raphidophora rhaphidophora scindapsus strelizia syngonium tacca
  thaumatophyllum`
  .trim()
  .split(/\s+/)
