export const membership = {
  StarterBenefitShippingRate:
    'Starter Plan Buyers or if purchasing from Starter Plan Sellers, will have access to an exclusive UPS 1 Day Shipping Flat Rate of $35.99.',
  VerifiedBenefitShippingRate:
    'Verified Plan Buyers or if purchasing from Verified Plan Sellers, will have access to an exclusive UPS 1 Day Flat Rate Shipping of $29.99.',
  AlreadyVerifiedBenefitShippingRate:
    'As a Verified Plan Seller, Buyers will enjoy exclusive UPS 1 Day Flat Rate Shipping of $29.99 on your orders. Quick and efficient delivery is now just a click away!',
  CurrentStarterSellerBenefitShippingRate:
    '<bold>Starter Plan Members</bold> give buyers access to $35.99 UPS 1 Day flat rate shipping',
  CurrentVerifiedSellerBenefitShippingRate:
    '<bold>Verified Plan Members</bold> give buyers access to $29.99 UPS 1 Day flat rate shipping',
  NewVerifiedMemberSuccess:
    'You are now a Verified Plan Member. This will give you access to $29.99 UPS 1 Day flat rate shipping exclusive to Fernquill, among many other benefits.',
  NewStarterMemberSuccess:
    'You are now a Starter Plan Member. This will give you access to $35.99 UPS 1 Day flat rate shipping exclusive to Fernquill, among many other benefits.',
  Upgrade: 'Upgrade 🚀',
  Benefits: 'Benefits 🚀',
  BecomeMember:
    'Sign up to become a <bold>Starter or Verified</bold> Plan Member to unlock exclusive benefits, including auction reserves, last chance offers, UPS 1 Day flat rate shipping as low as $29.99, and much more.',
  FreePlanActive: 'Free Plan',
  StarterPlanActive: 'Starter Plan',
  PremiumPlanActive: 'Verified Plan',
  internationalSellerPlanActive: 'Intl. Seller',
  WorldClassSagety: '<bold>World class safety</bold>: Fernquill has under 1% dispute rate in over 2,000 transactions',
  ExclusiveFlatRate: 'Exclusive Flat Rate 1 Day UPS Shipping*',
  Disclaimers: {
    SubOffer:
      'Offer for a Fernquill subscription; cancel at anytime. International Subscription is subject to local laws requiring legal ability to import and export to the United States and target territories. Subject to Fernquill <bold>Terms & Conditions</bold>. Your subscription will continue until you cancel. Cancellation takes effect at the end of your current billing period. Taxes may apply. Offer terms are subject to change.',
    FlatRateShipping:
      '*Flat Rate 1-day UPS Shipping is subject to package cubic square inches below 864 & 15 pounds. If package exceeds this size and weight, Fernquill exclusive low UPS rate shipping options will be provided. Excludes Hawaii & Alaska, both will be eligible for lowest exclusive 2-day shipping rate.',
    InstantPayout:
      '**Instant payout requires a minimum of 10 reviews and an average 4.0 or higher rating. Fernquill has full discretion over who may qualify.',
  },
} as const
