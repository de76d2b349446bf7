/*
 * Holds the vocabulary of the ads: what a tap does, where it leads, where an ad is shown and where
 * it came from. Apart from the account record, whose values are passed on from the configuration,
 * each constant object is paired with a type of the same name built from its values. One import
 * therefore serves both as a value at run time and as a check at compile time, and a new entry
 * widens its type by itself.
 */
import { RETAIL_MEDIA_COMPANY_ID, RETAIL_MEDIA_COMPANY_MAGIC, RETAIL_MEDIA_FORM_ID } from '../config';

/** What a tap on an ad does. The server's texts are matched without regard to case, in this order. */
export const RetailMediaAdType = {
  MENU_ITEM: 'menuitem',
  CATEGORY: 'category',
  PRODUCT_GROUP: 'productGroup',
  EXTERNAL_LINK: 'external',
  UNKNOWN: 'unknown',
  REWARDS: 'rewards',
  FUEL: 'fuel',
  ASSOCIATE_VALIDATION: 'associatevalidation',
  ORDER_SUPPORT: 'ordersupport',
  START_ORDER: 'startorder',
  START_DELIVERY: 'startdelivery',
  START_INSTORE: 'startinstore',
  PAY_CARDS: 'paycards',
  DELIVERY: 'delivery',
  REWARDS_STORE: 'rewardsstore',
  MENU: 'menu',
  DEEPLINK: 'deepLink',
  PROFILE: 'profile',
  FIND_STORE: 'findstore',
} as const;
/**
 * A union of the values, not of the keys: 'menuitem' fits it and 'MENU_ITEM' does not.
 */
export type RetailMediaAdType = (typeof RetailMediaAdType)[keyof typeof RetailMediaAdType];

/** Where an ad can lead, matched the same way. */
export const RetailMediaAdNavigationDestination = {
  FUEL_LANDING_SCREEN: 'Fuel',
  MENU_LANDING_SCREEN: 'DeliveryOption',
  REWARDS_LANDING_SCREEN: 'Rewards',
  SCAN_CARDS_LANDING_SCREEN: 'PayRoot',
  REWARDS_STORE_SCREEN: 'RewardStore',
  ASSOCIATE_VALIDATION_SCREEN: 'associatevalidation',
  ORDER_SUPPORT_SCREEN: 'OrderSupport',
  FIND_STORE: 'findstore',
} as const;
/**
 * 'associatevalidation' and 'findstore' are ad types as well, so the compiler lets those two pass
 * from one type to the other.
 */
export type RetailMediaAdNavigationDestination =
  (typeof RetailMediaAdNavigationDestination)[keyof typeof RetailMediaAdNavigationDestination];

/**
 * The spellings follow no single pattern, so take a spot from here and don't build it from its
 * key: HOME_SCREEN is 'HomeScreen', but APPLICATION_MENU is 'hamburger'.
 */
export const RetailMediaAdPlacementSpot = {
  HOME_SCREEN: 'HomeScreen',
  MENU: 'menu',
  MENU_SUBCATEGORY: 'menusubcategory',
  APPLICATION_MENU: 'hamburger',
  FUEL_RECEIPT: 'fuelreceipt',
  FUEL_ACTIVATION_COMPLETE: 'fuelactivationcomplete',
  DEFAULT: 'default',
  HOME_AD_BLOCK: 'ruvo.ad.block.home',
} as const;
export type RetailMediaAdPlacementSpot = (typeof RetailMediaAdPlacementSpot)[keyof typeof RetailMediaAdPlacementSpot];

/** Where an ad came from. */
export const InternalRetailMediaAdType = {
  RUVO_CAMPAIGN: 'ruvoCampaign',
  CITRUS_AD: 'citrusAd',
  DEFAULT_AD: 'defaultAd',
} as const;
export type InternalRetailMediaAdType = (typeof InternalRetailMediaAdType)[keyof typeof InternalRetailMediaAdType];

/** The app's account with the retail-media network. */
export const RealMediaNetworkTag = {
  COMPANY_ID: RETAIL_MEDIA_COMPANY_ID,
  COMPANY_MAGIC: RETAIL_MEDIA_COMPANY_MAGIC,
  FORM_ID: RETAIL_MEDIA_FORM_ID,
} as const;
