/** Which sites people may send each other to; the settings of the app have it. */
export interface Sites {
  /** The hosts of our own. */
  readonly ownHosts: readonly string[]
  /** Carriers and the like, without their ending. */
  readonly allowedSiteNames: readonly string[]
  readonly rivalMarketplace: string
}

/** Stands in sent texts where somebody gave away how to reach them outside of the app. */
export const contactMask = '_contact_mask_'

const handle = String.raw`\s@[A-Za-z0-9_.]+`
const path = String.raw`[-\w@:%\\+.~#?&/=]*`
const url = String.raw`(?:https?:\/\/)?(?:www.)?[-\w@:%.\\+~#=]{2,256}\.[a-z]{2,6}\b${path}`
const phone = String.raw`\b\+?\(?\d{3}\)?[-\s.]?\d{3}[-\s.]?\d{4,6}\b`
const eMail = String.raw`[\w.%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,}`
const offPlatformWords = [
  'paypal|venmo| fb |^fb | fb$|facebook|instagram',
  ' ig |^ig | ig$|messenger|etsy|cash app|zelle|email',
].join('|')

const escaped = (text: string) => text.replaceAll(/[.*+?^${}()|[\]\\]/g, String.raw`\$&`)

/** An address on one of these hosts, which no longer name may only begin or end with. */
const linkTo = (hosts: readonly string[]) =>
  String.raw`(?<![\w@./-])(?:https?:\/\/)?(?:\w+\.)?(?:${hosts.map(escaped).join('|')})(?![\w-]|\.\w)(?:[/?#](?:${path}[\w/=~%+-])?)?`

export const ownLink = ({ ownHosts }: Sites) => new RegExp(linkTo(ownHosts), 'g')

/** Hides whatever looks like a way to reach somebody, or to trade, outside of the app. Our own links stay whole. */
export function maskContactDetails(text: string, sites: Sites) {
  const own = linkTo(sites.ownHosts)
  const allowed = String.raw`(?:\w+\.)?(?:${sites.allowedSiteNames.map(escaped).join('|')})\.(?:com|app)`
  const has = (pattern: string) => new RegExp(pattern).test(text)
  const hide = (now: string, pattern: string, flags = 'g') =>
    now.replaceAll(new RegExp(`(${own})|${pattern}`, flags), (_, link?: string) => link ?? contactMask)

  let masked = hide(text, handle)
  if (!has(own) && !has(allowed)) masked = hide(hide(masked, url), phone)
  masked = hide(masked, `${offPlatformWords}|${escaped(sites.rivalMarketplace)}`, 'gim')
  return hide(masked, eMail)
}

export const replaceTextMask = (text: string, replacement: string) => text.replaceAll(contactMask, `[${replacement}]`)
