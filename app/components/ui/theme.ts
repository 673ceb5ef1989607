import { typeface } from '../../device/appearance/typeface'

/** Texts want a contrast of 4.5 to what they stand on; the test beside this file names the pairs. */
const COLORS = {
  DEEP_BLUE: '#004A93',
  DEFAULT: '#DCDCDC',
  PRIMARY: '#1b4721',
  PRIMARY_DARK: '#1b4721',
  PRIMARY_LIGHT: '#416443',
  PRIMARY_INVERT: '#ffffff',
  SECONDARY: '#c6e0b4',
  SECONDARY_DARK: '#AAE381FF',
  SECONDARY_LIGHT: '#daebce',
  SECONDARY_EXTRA_LIGHT: '#e7ffd7',
  SECONDARY_LOW_OPACITY: 'rgba(198,224,180,0.07)',
  HIGHLIGHT: '#5cffa8',
  PINK: '#1b4721',
  BLUE: '#233163',
  ORANGE: '#dc5f43',
  BORDEAUX: '#551528',
  KAKI: '#9c8e71',
  LABEL: '#048b9a',
  INFO: '#3a7b4d',
  ERROR: '#DE1409',
  URGENT: '#a61414',
  TIP: '#ffd836',
  SUCCESS: '#4CAF50',
  SUCCESS_DARK: '#1d8046',
  WARNING: 'rgba(255,152,0,0.3)',
  WHITE: '#FFFFFF',
  MUTED: '#666660',
  UNAVAILABLE: '#4a4a4a',
  INPUT: '#8e8e8e',
  ACTIVE: '#c25100',
  /** What marks something unread or new. */
  NEWS: '#D3382F',
  BUTTON_COLOR: '#9C26B0',
  PLACEHOLDER: '#9FA5AA',
  SWITCH_ON: '#0e381d',
  SWITCH_OFF: '#D4D9DD',
  GRADIENT_START: '#6B24AA',
  GRADIENT_END: '#AC2688',
  PRICE_COLOR: '#EAD5FB',
  BORDER_COLOR: '#E7E7E7',
  BLOCK: '#E7E7E7',
  ICON: '#4A4A4A',
  BLACK: '#1f1f1f',
  VERIFIED: '#1e6fe6',
  BLACK_LIGHT: '#444444',
  TRUE_BLACK: '#000000',
  GREY_LIGHT: '#F8F8F8',
  GREY: '#ebebeb',
  LIGHT_TRANSPARENT: 'rgba(198,224,180,0.5411764705882353)',
  KLARNA: '#ffa8cd',
  FACEBOOK: '#166FE5',
  STRIPE: '#5433FF',

  ERROR_BORDER: 'rgba(244, 64, 52, 0.5)',
  ERROR_GROUND: 'rgba(244, 64, 52, 0.1)',
  SUCCESS_BORDER: 'rgba(76, 175, 80, 0.5)',
  SUCCESS_GROUND: 'rgba(76, 175, 80, 0.1)',

  PHOTO_GROUND: '#f1eff0',
  /** On photos: what white words stand on, what dark ones do, and what says that the plant is gone. */
  DARK_VEIL: 'rgba(0, 0, 0, 0.65)',
  /** Nothing below can be used until it is gone. */
  WAITING_VEIL: 'rgba(0, 0, 0, 0.7)',
  LIGHT_VEIL: 'rgba(255, 255, 255, 0.9)',
  VERIFIED_VEIL: 'rgba(205, 225, 255, 0.9)',
  SOLD_OUT_VEIL: 'rgba(255, 255, 255, 0.75)',
  /** Over large pictures with much to read. */
  DEEP_VEIL: 'rgba(14, 40, 20, 0.8)',
  /** Over a moving picture: its dark edges, what buttons without a colour stand on, sheets, and quiet words. */
  VIDEO_EDGE: 'rgba(0, 0, 0, 0.7)',
  VIDEO_SHADE: 'rgba(0, 0, 0, 0.3)',
  FADED_BLACK: 'rgba(0, 0, 0, 0)',
  VIDEO_PILL: 'rgba(226, 226, 226, 0.28)',
  NIGHT: 'rgba(33, 33, 33, 0.98)',
  PALE: '#d5d5d5',
  /** Over what has to wait. */
  DIMMED: 'rgba(0, 0, 0, 0.5)',
  SHADOW: 'rgba(0, 0, 0, 0.25)',
  SHEEN: 'rgba(255, 255, 255, 0.2)',
  /** Phones fade white to `transparent` by way of grey. */
  FADED_WHITE: 'rgba(255, 255, 255, 0)',
} as const

/** The look of the app: named colours and sizes. */
export const materialTheme = {
  NAME: 'Brindmoor',
  SIZES: { BLOCK_SHADOW_RADIUS: 2, FONT: 45, MAX_FONT_SIZE_MULTIPLIER: 1.2 },
  COLORS,
} as const

/** The unit of all spacing: layouts use multiples of it. */
export const BASE = 16

/** Font sizes by preset; a text without one is 14. */
export const textSizes = { h1: 36, h2: 30, h3: 26, h4: 22, h5: 20, h6: 18, p: 16, plain: 14 } as const

export const fontRegular = typeface('Poppins-Regular')
export const fontSemiBold = typeface('Poppins-SemiBold')
export const fontBold = typeface('Poppins-Bold')

/** Room for accents and descenders, and the same for every font, so that a late font moves nothing. */
export const lineHeightOf = (fontSize: number) => Math.round(fontSize * 1.45)
