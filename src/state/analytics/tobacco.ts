/*
 * Builds the analytics events along the customer's way to tobacco offers: the links that lead
 * there, the screen that lists them, a single offer and the setting that switches them on. Small
 * field functions turn app objects into the snake-case fields of an event, and the trackers share
 * them, so that a view and a tap on the same screen describe it in the same words. Changing one of
 * these functions therefore changes several events at once.
 */
import { event, type Id, tap, view } from './event';
import { AVAILABLE, EventHeaderTags, HOME_ROOT } from './vocabulary';

const TOBACCO_REWARD = 'tobacco bonus reward';

// The way to the tobacco offers

/** Without a store nothing is said of one. */
const landingFields = ({ storeNumber }: { storeNumber?: string }) => ({
  custom_screen_name: 'rewards store',
  store_number: storeNumber || undefined,
});

export const trackWhenUserViewTobaccoBonusOffers = event(
  EventHeaderTags.COMPONENT_VIEW,
  (store: { storeNumber?: string }) => ({ ...landingFields(store), component_type: EventHeaderTags.REWARDS_STORE }),
);
/**
 * Hands over `landingFields` itself, not its result, because the store is known only at the tap.
 * An empty store number becomes undefined here, as it does in the view event above.
 */
export const trackWhenUserTapsViewTobaccoBonusOffers = tap(
  EventHeaderTags.BUTTON,
  'view tobacco bonus offers',
  landingFields,
);
export const trackViewTobaccoBonusOffersLinkTapHomeRoot = tap(EventHeaderTags.LINK, 'view tobacco bonus offers', {
  firebaseScreen: HOME_ROOT,
});

// The screen that lists them

type StoreText = { storeNumber?: string; storeLocation?: string };

/**
 * Shared by the events of this screen, with or without a store, so that they agree on its name.
 */
const screenFields = { custom_screen_name: 'tobacco bonus offers' };

const storeTextFields = ({ storeNumber, storeLocation }: StoreText) => ({
  ...screenFields,
  store_number: storeNumber,
  store_location: storeLocation,
});

/**
 * `campaignId` is taken out first, so the rest is just the store text that `storeTextFields`
 * expects; it then returns under its snake-case name.
 */
export const trackWhenUserViewTobaccoRewards = event(
  EventHeaderTags.COMPONENT_VIEW,
  ({ campaignId, ...store }: StoreText & { campaignId?: string }) => ({
    ...storeTextFields(store),
    component_type: EventHeaderTags.BROWSE_TOBACCO_REWARDS,
    reward_type: TOBACCO_REWARD,
    campaign_id: campaignId,
  }),
);

type OfferCounts = { eaivBonusOfferEnabled?: boolean; lockedOffercount?: number; availableofferCount?: number };

export const trackTobaccoBonusOffersView = event(
  EventHeaderTags.COMPONENT_VIEW,
  ({ eaivBonusOfferEnabled, lockedOffercount, availableofferCount }: OfferCounts) => ({
    component_type: EventHeaderTags.APP_SCREEN_VIEW,
    eaiv_bonus_offer_enabled: eaivBonusOfferEnabled,
    locked_offer_count: lockedOffercount,
    available_offer_count: availableofferCount,
    firebasescreen: 'TobaccoBonusOffers',
  }),
);
/**
 * A missing `isEaivRequired` counts as false, so the offer is reported as 'available'.
 */
export const trackWhenUserTapTobaccoBonusOffer = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ rewardName, isEaivRequired }: { rewardName?: string; isEaivRequired?: boolean }) => ({
    ...screenFields,
    component_type: 'tobacco_bonus_offer',
    component_label: rewardName,
    tobacco_offer_state: isEaivRequired ? 'locked' : 'available',
  }),
);
export const trackWhenUserTapChnagesStoreTop = tap(EventHeaderTags.BUTTON, 'change store', storeTextFields);
export const trackWhenUserTapChangeStoreTopLink = tap(EventHeaderTags.LINK, 'change store', screenFields);
export const trackWhenUserTapChnagesStoreNoBonusOffer = tap(
  EventHeaderTags.BUTTON,
  'no bonus offers change store',
  storeTextFields,
);
export const trackWhenUserTapTobaccoAgeVerify = tap(
  EventHeaderTags.BUTTON,
  'age verify exclusive bonus offer',
  storeTextFields,
);
/**
 * Truthiness picks the label: true or a non-empty string gives the first one, while false,
 * undefined and '' give the second.
 */
export const trackWhenUserTapEAIVAgeVerify = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ isAgeVerify }: { isAgeVerify?: string | boolean }) => ({
    component_type: 'age verification button',
    component_label: isAgeVerify ? 'Get a Bonus Offer & Unlock More' : 'Verify Your Age & Unlock More',
    firebaseScreen: 'Tobacco Bonus Offers',
  }),
);

// One offer

type Offer = {
  title?: string | null;
  campaignId?: Id | null;
  offerOwner?: string | null;
  altria?: unknown;
  altriaOpco?: unknown;
};
type Store = { storeNumber?: string; address?: { city?: string; state?: string } };

/**
 * Offer and store may both be missing, and the event still has its reward type. A null title or
 * owner turns into undefined, but a missing campaign becomes an empty string, so that field is
 * present in the result either way. The location is the city, or the state where the city is
 * missing or empty: { city: '', state: 'VA' } gives 'VA'.
 */
const offerFields = (offer?: Offer, store?: Store) => ({
  reward_name: offer?.title ?? undefined,
  reward_type: TOBACCO_REWARD,
  campaign_id: offer?.campaignId ?? '',
  offerOwner: offer?.offerOwner ?? undefined,
  store_number: store?.storeNumber,
  store_location: store?.address?.city || store?.address?.state,
});

/**
 * Adds the two manufacturer fields for the details screen and the redeem tap; the scan screen uses
 * the plain `offerFields` and goes without them.
 */
const manufacturedOfferFields = (offer?: Offer, store?: Store) => ({
  ...offerFields(offer, store),
  altria: offer?.altria,
  altria_opco: offer?.altriaOpco,
});

export const trackTobaccoDetailsScreenView = view(
  EventHeaderTags.REWARDS_DETAILS,
  TOBACCO_REWARD,
  (offer?: Offer, store?: Store) => ({ ...manufacturedOfferFields(offer, store), component_value: AVAILABLE }),
);
export const trackTapOnTobaccoRedeemInStore = tap(
  EventHeaderTags.REDEEM_REWARDS_BUTTON,
  'redeem in-store',
  manufacturedOfferFields,
);
export const trackScanTobaccoOfferScreenView = view(EventHeaderTags.TOBACCO_OFFER_SCAN, TOBACCO_REWARD, offerFields);

// The customer's wish to have such offers

const settings = { custom_screen_name: 'preferences and settings' };

export const trackWhenUserViewTobaccoOffer = view(EventHeaderTags.BUTTON, 'tobacco offers cta', settings);
export const trackWhenUserTapTobaccoOffer = tap(EventHeaderTags.BUTTON, 'tobacco offers cta', settings);
export const trackWhenUserTapTobaccoOfferToggle = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ buttonName }: { buttonName: 'Toggle On' | 'Toggle Off' }) => ({
    ...settings,
    component_type: EventHeaderTags.TOGGLE,
    component_label: buttonName,
  }),
);
/**
 * Takes two arguments in this order, the new position and the screen: (true, 'Home') gives
 * component_value 'on' and app_screen_view 'Home'.
 */
export const trackTobaccoToggle = tap(
  EventHeaderTags.TOGGLE,
  'tobacco promotions and discounts',
  (isOn: boolean, screen: string) => ({ app_screen_view: screen, component_value: isOn ? 'on' : 'off' }),
);
