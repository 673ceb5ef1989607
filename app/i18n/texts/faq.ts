export const faq = {
  Title: 'Help Center',

  Plants: 'Product information',
  PlantsWhose: 'Who sells the plants?',
  PlantsWhoseAnswer:
    'Growers and collectors like you. Fernquill is the marketplace where they meet. Reviews on each seller’s page tell you how earlier orders went.',
  PlantsPhotos: 'Will I get the plant in the photos?',
  PlantsPhotosAnswer:
    'Sellers have to show the very plant that they sell and name its flaws. If several are in stock, ask which one is yours.',
  PlantsAsk: 'Can I ask something before I buy?',
  PlantsAskAnswer: 'Yes. Write to the seller from the page of the plant. You find the answer in your messages.',

  Orders: 'Orders and payments',
  OrdersPay: 'How do I pay?',
  OrdersPayAnswer:
    'By card. Some plants can also be paid in parts with Klarna. Checkout shows the total, with shipping, before you pay.',
  OrdersOffers: 'How do offers and auctions work?',
  OrdersOffersAnswer:
    'Some sellers take offers on a plant; an offer stands for 5 days. In an auction you name the most that you would pay. Nobody sees it, and we bid for you only as much as it takes to lead.',
  OrdersOffersPromise:
    'An accepted offer and a won auction are a promise to buy, but no card is charged by itself: you choose “Buy now” to pay.',
  OrdersPayout: 'When does the seller get my money?',
  OrdersPayoutAnswer:
    'After the plant has reached you: 3 days after you mark the order as received, or 14 days after it was shipped if we hear nothing from you.',

  Returns: 'Returns and exchanges',
  ReturnsDamaged: 'What if my plant arrives damaged, or is not what I ordered?',
  ReturnsDamagedAnswer:
    'Take photos of the plant and its box, and write to the seller first. If you find no solution, open a dispute in the order, no later than 3 days after you received it.',
  ReturnsDamagedMoney:
    'The seller is not paid until the dispute is settled. For a refund you may be asked to send the plant back.',
  ReturnsLost: 'What if my plant is never shipped?',
  ReturnsLostAnswer: 'After 14 days without shipping the order is canceled by itself, and you get your money back.',
  ReturnsMind: 'Can I exchange a plant because I changed my mind?',
  ReturnsMindAnswer:
    'No, every journey is hard on a plant. If you notice it before the plant is shipped, ask the seller what is possible.',

  Shipping: 'Shipping and delivery',
  ShippingCost: 'What does shipping cost?',
  ShippingCostAnswer:
    'That depends on your address and the size of the box. Checkout lists what you can choose from. Most addresses in the United States can have small and medium boxes the next day at a flat rate.',
  ShippingTrack: 'Where is my plant?',
  ShippingTrackAnswer: 'As soon as the seller has made the shipping label, the order shows where the box is.',
  ShippingAbroad: 'Can plants be shipped to other countries?',
  ShippingAbroadAnswer: 'Some sellers ship abroad. Checkout tells you whether a plant can travel to your address.',

  Contact: 'Contact',
  ContactSeller: 'How do I reach a seller?',
  ContactSellerAnswer: 'Through the messages of your order, or from the page of a plant.',
  ContactUs: 'How do I reach Fernquill?',
  ContactUsAnswer: 'Write to us on our contact page. The number of your order and a photo help us to answer quickly.',
  ContactPage: 'Write to Fernquill',
  ContactHelp: 'More questions and answers',
} as const
