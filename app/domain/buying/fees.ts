/** What the marketplace takes: fixed amounts in dollars, the rest in percent of the price. */
export interface Fees {
  readonly fixedFeeTier1: number
  readonly fixedFeeTier2: number
  readonly initialFee: number
  readonly providerFrondnoteFee?: number
  readonly providerOnlyFrondnoteFee?: number
  readonly providerLiveFee?: number
}
