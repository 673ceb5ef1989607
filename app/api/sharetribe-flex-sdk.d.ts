declare module 'sharetribe-flex-sdk' {
  export namespace types {
    class UUID {
      constructor(uuid: string)
      readonly uuid: string
    }
    class Money {
      constructor(amount: number, currency: string)
      readonly amount: number
      readonly currency: string
    }
    class BigDecimal {
      constructor(value: string)
      readonly value: string
    }
    class LatLng {
      constructor(lat: number, lng: number)
      readonly lat: number
      readonly lng: number
    }
    class LatLngBounds {
      constructor(ne: LatLng, sw: LatLng)
      readonly ne: LatLng
      readonly sw: LatLng
    }
  }
  export const transit: {
    read(text: string): unknown
    write(data: unknown, options?: { typeHandlers?: readonly unknown[]; verbose?: boolean }): string
  }
  type Call = (...args: readonly unknown[]) => Promise<unknown>
  /** Groups of calls, and some that stand for themselves. */
  export function createInstance(options: object): Readonly<Record<string, Call & Readonly<Record<string, Call>>>>
}
