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
  export function createInstance(options: Record<string, unknown>): unknown
}
