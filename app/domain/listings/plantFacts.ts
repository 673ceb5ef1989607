import type { ListingData } from '../records/listingData.ts'
import { capitalise } from '../text.ts'
import { type OptionItem, plantTypeOptions, rootedOptions, yesOrNoOptions } from './catalogue.ts'
import {
  getGenusFilter,
  getImportedFilter,
  getKeywordsFilter,
  getPlantTypeFilter,
  getRootedFilter,
  getVariegationFilter,
} from './filters.ts'
import { getGenusLabel } from './genuses.ts'

type Filter = Readonly<Record<string, string>>

/** One line about a plant. */
export interface PlantFact {
  /** A text key. */
  readonly title: string
  /** A text key or a plain text. */
  readonly value: string
  /** Finds more plants of which it holds. */
  readonly filter?: Filter
  /** The title can stand over what is found; that of a yes or no says too little. */
  readonly isHeading?: boolean
}

interface Plant {
  readonly publicData: ListingData
  readonly currentStock?: { readonly quantity: number }
}

/**
 * What a listing says of its plant, as far as it does; an invoice names the genera of all its plants. `held` are those
 * that an unpaid purchase of whoever looks sets aside.
 */
export const getPlantFacts = (plant: Plant, held = 0): PlantFact[] =>
  (plant.publicData.isQuickSell ? [generaOf(plant.publicData)] : factsOf(plant, held)).flatMap(({ value, ...fact }) =>
    value ? { ...fact, value } : [],
  )

type Draft = Omit<PlantFact, 'value'> & { readonly value?: string }

const labelOf = (options: readonly OptionItem[], key?: string) => options.find(option => option.key === key)?.label
const yesOrNo = (answer?: string) => labelOf(yesOrNoOptions, answer === 'yes' ? 'yes' : 'no')
const like = (filterOf: (value: string) => Filter, value?: string) => (value ? filterOf(value) : undefined)

function factsOf({ publicData: plant, currentStock }: Plant, held: number): Draft[] {
  const { genus, species, tradeName, importedRecently, variegation, plantType, rooted } = plant
  const { city, state, country } = plant.location ?? {}
  const countries = plant.allowedShippingCountries ?? []
  return [
    {
      title: 'screen:listing:Genus',
      value: getGenusLabel(genus),
      filter: like(getGenusFilter, genus),
      isHeading: true,
    },
    { title: 'screen:listing:Species', value: species, filter: like(getKeywordsFilter, species), isHeading: true },
    {
      title: 'screen:listing:TradeName',
      value: tradeName,
      filter: like(getKeywordsFilter, tradeName),
      isHeading: true,
    },
    {
      title: 'screen:listing:Imported',
      value: yesOrNo(importedRecently),
      filter: like(getImportedFilter, importedRecently),
    },
    {
      title: 'screen:listing:Variegation',
      value: yesOrNo(variegation),
      filter: like(getVariegationFilter, variegation),
    },
    {
      title: 'screen:listing:PlantType:Self',
      value: labelOf(plantTypeOptions, plantType),
      filter: like(getPlantTypeFilter, plantType),
      isHeading: true,
    },
    {
      title: 'screen:listing:Roots:Self',
      value: labelOf(rootedOptions, rooted),
      filter: like(getRootedFilter, rooted),
    },
    { title: 'screen:listing:Location', value: [city, state, country].filter(Boolean).join(', ') },
    { title: 'screen:listing:Quantity', value: currentStock && String(currentStock.quantity + held) },
    { title: 'screen:listing:ShippingToLabel', value: countries.join(',') || 'screen:listing:Global' },
  ]
}

const longest = 30

function generaOf({ genus, extraListings = [] }: ListingData): Draft {
  const genera = [...new Set([genus, ...extraListings.map(extra => extra.genus)])].flatMap(key => key || [])
  const names = genera.map(capitalise).join(', ')
  return {
    title: 'screen:listing:Genus',
    value: names.length > longest ? `${names.slice(0, longest)}...` : names,
    filter: like(getGenusFilter, genera.join(',')),
  }
}
