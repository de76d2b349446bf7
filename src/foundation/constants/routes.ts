/**
 * Names the places a customer can be in or be sent to: the tabs with their positions and route
 * names, the screens inside them, the steps of fueling and the paths of deep links. Positions are
 * numbers that count from zero, while routes and links are strings. A position and a route name
 * are tied only by their similar keys, so a change to the order of the tabs has to be carried into
 * the positions by hand.
 */
export const TABS_INDEX = { HOME_TAB: 0, FUEL_TAB: 1, ORDER_TAB: 2, REWARDS_TAB: 3, PAY_TAB: 4 } as const;
export type TABS_INDEX = (typeof TABS_INDEX)[keyof typeof TABS_INDEX];

/**
 * REWARDS and REWARD are two different routes, 'RewardsLanding' and 'Rewards'. SCAN has a route
 * but no position in TABS_INDEX.
 */
export const TabRouteName = {
  HOME: 'Home',
  FUEL: 'FuelLanding',
  ORDER: 'Order',
  PAY: 'Pay',
  REWARDS: 'RewardsLanding',
  SCAN: 'Scan',
  REWARD: 'Rewards',
} as const;
export type TabRouteName = (typeof TabRouteName)[keyof typeof TabRouteName];

/** What analytics call the tabs. */
export const TabName = {
  HOME: 'home',
  FUEL: 'fuelLanding',
  ORDER: 'order',
  PAY: 'pay',
  REWARDS: 'rewardsLanding',
  SCAN: 'scan',
  REWARD: 'rewards',
} as const;
export type TabName = (typeof TabName)[keyof typeof TabName];

export const MenuLandingTabName = {
  MENU: 'MenuLanding',
  FAVORITES: 'OrderFavorites',
  RECENT: 'RecentItems',
  SEARCH: 'OrderSearch',
} as const;
export type MenuLandingTabName = (typeof MenuLandingTabName)[keyof typeof MenuLandingTabName];

export const PayScreenNames = {
  ORDER_SLIPS: 'OrderSlips',
  ACTIVE_REWARDS: 'ActiveRewards',
  MY_CARDS: 'MyCards',
} as const;
export type PayScreenNames = (typeof PayScreenNames)[keyof typeof PayScreenNames];

/**
 * Zero is a real screen, so test against INVALID_SCREEN and not for truthiness. PayScreenNames
 * lists its screens in the opposite order and can't be indexed with these numbers.
 */
export const ScanTabSubScreens = {
  INVALID_SCREEN: -1,
  MY_CARDS_SCREEN: 0,
  ACTIVE_REWARDS_SCREEN: 1,
  ORDER_SLIPS_SCREEN: 2,
} as const;
export type ScanTabSubScreens = (typeof ScanTabSubScreens)[keyof typeof ScanTabSubScreens];

/**
 * The numbers overlap with those of ScanTabSubScreens: 1 is the reward store here and the active
 * rewards there, and the compiler accepts either.
 */
export const RewardTabSubScreens = { INVALID_SCREEN: -1, BONUS_EXTRAS_OFFERS: 0, REWARD_STORE_OFFERS: 1 } as const;
export type RewardTabSubScreens = (typeof RewardTabSubScreens)[keyof typeof RewardTabSubScreens];

/** From the pump's number to the pump that is on. */
export const FuelingScreen = {
  FUEL_PUMP_SELECTION: 'FuelPumpNumberEntry',
  FUEL_PAYMENT: 'FuelRewardsPayment',
  FUEL_CHANGE_PAYMENT: 'FuelChangePaymentMethod',
  FUEL_PUMP_ACTIVATED: 'FuelPumpActivatedSuccess',
} as const;
export type FuelingScreen = (typeof FuelingScreen)[keyof typeof FuelingScreen];

export const ScreenMessages = { START_ORDER: 'start-order' } as const;
export type ScreenMessages = (typeof ScreenMessages)[keyof typeof ScreenMessages];

export const IS_GESTURES_ENABLED = false;

/** The first part of a deep link's path. */
export const BranchDeepLinks = {
  REWARD_CATEGORY: 'RewardCategory',
  REWARDS: 'rewards',
  FUEL: 'fuel',
  ASSOCIATE_VALIDATION: 'associatevalidation',
  ORDER_SUPPORT: 'ordersupport',
  START_ORDER: 'startorder',
  START_DELIVERY: 'startdelivery',
  START_INSTORE: 'startinstore',
  PAY_CARDS: 'paycards',
  CAMPAIGN: 'campaign',
  PROFILE: 'profile',
  PREFERENCES: 'preferences',
} as const;
export type BranchDeepLinks = (typeof BranchDeepLinks)[keyof typeof BranchDeepLinks];
