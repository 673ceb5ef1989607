/** This machine, and how an emulator on it calls it. */
const here = /\bhttp:\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)(:\d+)?(?=\/)/g

/** People's texts hold addresses of ours as their writers know them: whoever reads them may have another name for us. */
export const withOwnAddresses = (text: string, origin: string) => text.replace(here, origin)
