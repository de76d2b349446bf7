import type { Drawing, Ground } from '../pictures/table';

/** A picture with something to say. Cards are for Home, banners for everywhere else. */
export type Poster = { shape: 'card' | 'banner'; ground: Ground; drawing: Drawing; headline: string; text: string };

const posterOf =
  (shape: Poster['shape']) =>
  (ground: Ground, drawing: Drawing, headline: string, text: string): Poster => ({
    shape,
    ground,
    drawing,
    headline,
    text,
  });
const card = posterOf('card');
const banner = posterOf('banner');

/** By the name in their address. */
export const posters = {
  lunch: card('mint', ['sandwich', 'soda'], 'Lunch, sorted', 'Sandwich, side and drink: one price'),
  coldBrew: card('sky', ['tumbler', 'ice'], 'Slow for 16 hours', 'Cold brew, poured in seconds'),
  points: card('butter', ['points', 'sandwich'], 'Points times two', 'On every sandwich, all month'),
  gallons: card('lilac', ['fuel', 'points'], '3¢ off a gallon', 'Members save at every pump'),
  chips: card('butter', ['potato', 'salt'], 'Hear that crunch?', 'Kettle chips with sea salt'),
  door: card('rose', ['pizza', 'soda'], 'To your door', 'Hot, in about half an hour'),
  welcome: card('sand', ['coffee', 'donut'], 'Come on in', 'Open early, open late, never far'),
  rewards: card('lilac', ['gift', 'points'], 'Spend your points', 'Coffee, donuts and more for free'),

  breakfast: banner('butter', ['bagel', 'egg'], 'Up early?', 'Breakfast is hot until 11 AM'),
  bolt: banner('sky', ['energyCan', 'bolt'], 'Bolt Energy', 'For the second half of the day'),
  donuts: banner('lilac', ['donut', 'coffee'], 'Fresh donuts', 'Glazed this morning'),
  chews: banner('rose', ['candy', 'strawberry'], 'Fruit Chews', 'Small, soft, soon gone'),
  coffee: banner('sand', ['coffee', 'cookie'], 'While you fill up', 'Coffee is brewed every half hour'),

  // The app knows these by name.
  Mobile_Pizza_WaitTimeMessage: banner('mint', 'pizza', 'Baked when you order', 'Please allow 15 minutes'),
  hamburger_default: banner('peach', ['burger', 'fries'], 'Hungry?', 'Your usual is a tap away'),
} satisfies Record<string, Poster>;

export type PosterName = keyof typeof posters;

/** An ad of the outside network: its id begins as the network's ids do, and its link is a category, an item or a screen. */
type NetworkAd = { id: string; poster: PosterName; type: string; link: string; position?: number };

export const campaigns: readonly { id: number; poster: PosterName; type: string; tapName?: string }[] = [
  { id: 801, poster: 'lunch', type: 'category', tapName: 'Combos' },
  { id: 802, poster: 'points', type: 'rewards' },
  { id: 803, poster: 'coldBrew', type: 'category', tapName: 'Iced Coffee & Cold Brew' },
  { id: 804, poster: 'gallons', type: 'fuel' },
];

/** What shows on Home among the chain's own campaigns. */
export const homeAds: readonly NetworkAd[] = [
  { id: 'banner_home_chips', poster: 'chips', type: 'category', link: 'Chips & Popcorn', position: 1 },
];

export const adBlocks: Record<string, readonly NetworkAd[]> = {
  'ruvo.ad.block.home': [
    { id: 'display_delivery', poster: 'door', type: 'startdelivery', link: 'DeliveryOption' },
    { id: 'display_reward_store', poster: 'rewards', type: 'rewardsstore', link: 'RewardStore', position: 1 },
  ],
};

/** By placement; for categories of the menu there is one for each that has bought one. */
export const placedAds: Record<string, readonly NetworkAd[]> = {
  menu: [{ id: 'banner_bolt/afternoon', poster: 'bolt', type: 'menuitem', link: 'Bolt Energy' }],
  'menusubcategory Snacks & Candy': [{ id: 'banner_chews', poster: 'chews', type: 'menuitem', link: 'Fruit Chews' }],
  'menusubcategory Coffee & Tea': [{ id: 'banner_donuts', poster: 'donuts', type: 'category', link: 'Donuts' }],
  hamburger: [],
  fuelactivationcomplete: [{ id: 'banner_pump', poster: 'coffee', type: 'category', link: 'Coffee & Tea' }],
  fuelreceipt: [{ id: 'banner_receipt', poster: 'donuts', type: 'category', link: 'Donuts' }],
};

/** The chain's own word on the menu, which comes before the network's, at its hours of the day. */
export const promotions: readonly { hours: [from: number, to: number]; poster: PosterName; category: string }[] = [
  { hours: [5, 11], poster: 'breakfast', category: 'Breakfast' },
];

/** What the app has told the network, newest last. */
export const createAdReports = () => [] as { adId: string; what: 'view' | 'tap'; storeNumber?: string }[];
