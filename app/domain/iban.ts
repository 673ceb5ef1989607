const kinds: Readonly<Record<string, string>> = { n: '\\d', a: '[A-Z]', c: '[A-Z\\d]' }

/**
 * What follows the country and the two check digits, by country: so many digits (n), capital letters (a) or either (c).
 */
const accounts = new Map(
  `
8n12c AD
19n AE IL SO TL
8n16c AL CY
21n AO CV LY MZ PT ST
16n AT BA EE LT MN XK
4a20c AZ
12n BE
23n BF BI CM DJ MG MR
4a6n8c BG
4a14c BH
24n BJ HU PL
10n11c2n BL FR GF GP MC MF MQ NC PF PM RE TF WF YT
23n1a1c BR
4c4n16c BY
5n12c CH LI
2a22n CI
18n CR DE ME RS VA
20n CZ DZ ES SE SK TN
14n DK FI FO GL SD
4c20n DO
25n EG UA
2a12n FK
4a14n GB IE
2a16n GE
4a15c GI
7n16c GR
24c GT
4a20n HN NI SV
17n HR
4a3n12c IQ
22n IR IS
1a10n12c IT SM
4a4n18c JO YE
4a22c KW
3n13c KZ LU
4n20c LB
4a24c LC
4a13c LV
2a18c MD
3n10c2n MK
1a23n ML SN
4a5n18c MT
4a19n3a MU
4a10n NL
11n NO
3n16c OM
4a16c PK RO
4a21c PS QA
14n15c RU
2n18c SA
4a20n3a SC
15n SI
6n16c TR
4a16n VG
`
    .trim()
    .split('\n')
    .flatMap(line => {
      const [form = '', ...countries] = line.split(' ')
      const pattern = form.replace(/(\d+)([nac])/g, (_, length: string, kind: string) => `${kinds[kind]}{${length}}`)
      return countries.map(country => [country, new RegExp(`^\\d\\d${pattern}$`)] as const)
    }),
)

export const hasIbans = (country: string) => accounts.has(country)

/** Begins with its country and two digits that prove the rest, read as one number in which A is 10 and Z is 35. */
export function isIban(text = '') {
  if (!accounts.get(text.slice(0, 2))?.test(text.slice(2))) return false
  const digits = [...text.slice(4), ...text.slice(0, 4)].map(sign => parseInt(sign, 36)).join('')
  return [...digits].reduce((rest, digit) => (rest * 10 + Number(digit)) % 97, 0) === 1
}
