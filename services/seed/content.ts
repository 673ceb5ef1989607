import { slugOf } from '../../app/domain/slug.ts'
import { codeOf } from '../links/links.ts'
import type { Store } from '../store.ts'
import { pages } from './pages.ts'
import { places } from './places.ts'
import { sitePages } from './sitePages.ts'
import { speciesByGenus } from './species.ts'

const verified = '/marketplace?meta_verified=true'

const hero = [
  {
    id: 1,
    title: 'Monsteras with character',
    cover: 'poster-monstera-night',
    genus: 'monstera',
    link: null,
    isExternalLink: false,
  },
  {
    id: 2,
    title: 'Variegation explained',
    cover: 'poster-variegation-half',
    genus: null,
    link: '/services/cms/articles/variegation-explained',
    isExternalLink: false,
  },
  {
    id: 3,
    title: 'Plants from verified sellers',
    cover: 'poster-greenhouse',
    genus: null,
    link: `/services/links/${codeOf(verified)}`,
    isExternalLink: true,
  },
]

const card = (id: number, title: string, cover: string, link: string | null, more: object = {}) => ({
  id,
  title,
  content: title,
  cover,
  link,
  isVerified: false,
  isHorizontal: false,
  isExternalLink: link?.startsWith('/services/links/') ?? false,
  hasPriority: false,
  ...more,
})

const cards = [
  card(1, 'Repotting a new plant', 'poster-repotting', '/services/cms/articles/repotting-a-new-plant', {
    hasPriority: true,
  }),
  card(2, 'Verified sellers', 'poster-greenhouse-bench', `/services/links/${codeOf(verified)}`, {
    isVerified: true,
    hasPriority: true,
  }),
  card(3, 'How to pack a plant', 'packing', '/services/cms/articles/packing-plants', { isHorizontal: true }),
  card(4, 'Anthurium season', 'poster-anthurium', null),
  card(5, 'Variegation explained', 'variegation', '/services/cms/articles/variegation-explained', {
    isHorizontal: true,
  }),
  card(6, 'A shelf for hoyas', 'poster-hoyas', null),
  card(7, 'Small pots, big leaves', 'poster-philodendron', null),
  card(8, 'Morning light', 'poster-window', null, { content: '' }),
]

const settings = {
  fees: {
    fixedFeeTier1: 5,
    fixedFeeTier2: 10,
    initialFee: 5,
    providerFrondnoteFee: 4,
    providerOnlyFrondnoteFee: 7,
    providerLiveFee: 3.9,
  },
  'intl-shipping-address': {
    name: 'Fernquill Export Desk',
    street1: '2950 Northwest 74th Avenue',
    street2: 'Dock 4',
    city: 'Miami',
    zip: '33122',
    state: 'FL',
    country: 'US',
    phone: '+13055550100',
  },
  'live-maintenance': { isInMaintenance: false },
  'mobile-home-page': { hero },
  'mobile-feed': {
    hero: {
      id: 1,
      title: 'Repotting a new plant',
      cover: 'repotting',
      link: '/services/cms/articles/repotting-a-new-plant',
      isExternalLink: false,
    },
    cards,
  },
}

export const seedContent = (store: Store) => {
  for (const [id, values] of Object.entries(settings)) store.save('settings', { id, ...values })
  for (const page of [...pages, ...sitePages]) store.save('pages', page)
  for (const place of places) store.save('places', place)
  for (const [genus, names] of Object.entries(speciesByGenus)) {
    const name = genus.slice(0, 1).toUpperCase() + genus.slice(1)
    store.save('genuses', {
      id: genus,
      name,
      species: names.map(species => ({ slug: slugOf(species), name: species })),
    })
  }
  store.save('links', { id: codeOf(verified), url: verified })
}
