// Keys of the preferences that the back end sends. What reads them knows each one's form and default.

export const CurbsidePreference = { IS_CURBSIDE_ENABLED: 'curbside.delivery.enabled' } as const;

/**
 * Opening and closing are two separate preferences, so either can be missing while the other is
 * there.
 */
export const CurbsideStoreWorkingHours = {
  OPEN: 'curbside.default.store.open',
  CLOSE: 'curbside.default.store.close',
} as const;

/**
 * Despite the object's name, this key is for a number of hours, not for a switch.
 */
export const CurbsideFeatureEnabled = {
  CURBSIDE_DEFAULT_STORE_ADVANCE_HOURS: 'curbside.default.store.advance.hours',
} as const;

/**
 * A switch and an address under one prefix. Preferences are texts, so a switch sent as 'false' is
 * truthy and has to be compared, not just tested; this holds for the other enabled keys too.
 */
export const DaypartPreference = {
  IS_DAYPART_ENABLED: 'daypart.feature.enabled',
  BANNER_URL: 'daypart.feature.banner.url',
} as const;

/**
 * Android has a geofence switch of its own beside the general one. 'live.activity.enabled' lacks
 * the gorvane prefix and is a different key from 'gorvane.live-activity.enabled'. The times are in
 * minutes, so a timer needs them multiplied by 60,000: 30 minutes are 1,800,000 milliseconds.
 */
export const GorvaneGeofencePreference = {
  IS_GORVANE_GEOFENCE_ENABLED: 'gorvane.geo-fence.enabled',
  IS_GORVANE_ANDROID_GEOFENCE_ENABLED: 'gorvane.geo-fence.android.enabled',
  GORVANE_ARRIVAL_WINDOW_READINESS_MINUTES: 'gorvane.arrival-window-readiness.minutes',
  GORVANE_GEOFENCE_EXPIRY_MINUTES: 'gorvane.geo-fence.expiry.minutes',
  GORVANE_LIVE_ACTIVITY_ENABLED: 'gorvane.live-activity.enabled',
  GORVANE_LIVE_ACTIVITY_EXPIRY_MINUTES: 'gorvane.live-activity.expiry.minutes',
  LIVE_ACTIVITY_ENABLED: 'live.activity.enabled',
} as const;

/**
 * The allowed number comes as text, so convert it before comparing it with a count of cards; as
 * texts, '10' sorts before '9'.
 */
export const CreditCardPreference = {
  IS_IN_APP_PAYMENT_CREDIT_CARD_ENABLED: 'in.app.payment.creditcard.enabled',
  ALLOWED_NUMBER_OF_CARDS: 'allowed.number.of.cards',
  CREDIT_CARD_NOTE_DISCLAIMER_TEXT: 'creditcard.provision.disclaimer.text',
} as const;

export const RetailMediaNetworkPreference = { RMN_ENABLED_SUBCATEGORIES: 'rmn.enabled.subcategories' } as const;

/**
 * The search radius has one key in metres and another in miles. Keep each number with its unit: 5
 * miles are about 8,047 metres, so a mix-up changes the search area enormously. The keys don't
 * share one prefix either, as the fuel burn switch and the disclaimer show, so they can't be
 * gathered by 'in.app.fuel'.
 */
export const fuelActivationPreference = {
  IS_IN_APP_FUEL_ACTIVATION_ENABLED: 'in.app.fuel.activation.enabled',
  IS_REWARDS_FUEL_BURN_ENABLED: 'rewards.fuel.burn.enabled',
  IN_APP_FUEL_STORE_SEARCH_RADIUS_METER: 'in.app.fuel.store.search.radius.meters',
  IN_APP_FUEL_STORE_SEARCH_RADIUS_MILES: 'in.app.fuel.store.search.radius.miles',
  IN_APP_FUEL_STORE_LIMIT: 'in.app.fuel.store.search.limit',
  IN_APP_FUEL_TITLE_HOMESCREEN: 'in.app.fuel.title.homescreen',
  IN_APP_FUEL_POINTS_EARNED_PER_GALLON: 'in.app.fuel.loyalty.pointsEarnedPerGallon',
  IN_APP_FUEL_DISCLAIMER: 'fuel.disclaimer',
} as const;

/**
 * Holds more than switches: disclaimers, the taglines and descriptions of the pickup and delivery
 * tiles, and two phone numbers, one for the contact center and one for DoorDash support. The tile
 * keys begin with 'app.start.order', so pickup texts are found here too, not only delivery ones.
 */
export const InAppDeliveryPreference = {
  IS_IN_APP_DELIVERY_ENABLED: 'in.app.delivery.enabled',
  IN_APP_DELIVERY_TIP_DISCLAIMER: 'in.app.delivery.tip.disclaimer',
  IN_APP_DELIVERY_DISABLED_TEXT: 'in.app.delivery.disabled.text',
  IN_APP_DELIVERY_PHONE_DISCLAIMER: 'in.app.delivery.phone.disclaimer',
  IN_APP_DELIVERY_OPTIN_DISCLAIMER: 'in.app.delivery.optin.disclaimer',
  IN_APP_DELIVERY_CLOSING_BUFFER: 'in.app.delivery.closing.buffer',
  CONTACT_CENTER_PHONE_NUMBER: 'contact.center.phone.number',
  APP_START_ORDER_TILE_PICKUP_TAGLINE: 'app.start.order.tile.pickup.tagline',
  APP_START_ORDER_TILE_PICKUP_DESCRIPTION: 'app.start.order.tile.pickup.description',
  APP_START_ORDER_TILE_DELIVERY_TAGLINE: 'app.start.order.tile.delivery.tagline',
  APP_START_ORDER_TILE_DELIVERY_DESCRIPTION: 'app.start.order.tile.delivery.description',
  DELIVERY_AREA_TESTING_IMAGE_URL: 'app.start.order.delivery.locations.url',
  IN_APP_DELIVERY_SUPPORT_DOORDASH_CONTACT_NUMBER: 'in.app.delivery.support.doordash.contact.number',
} as const;

/**
 * `PriceDisclaimer` has a member of the same name, PRICE_DISCLAIMER, with another key. This one is
 * for the order at checkout, that one for the screen that adds to the bag.
 */
export const InAppDeliveryDisclaimers = { PRICE_DISCLAIMER: 'app.checkout.order.price.promotions.disclaimer' } as const;

export const SpotLightPreference = { IS_SPOTLIGHT_ENABLED: 'customer.message.feature.enabled' } as const;

/**
 * Apart from `AgeVerifyNudgePreference`, whose key switches the nudge and not the verification
 * itself.
 */
export const AgeVerificationPreference = { AGE_VERIFICATION_ENABLED: 'age.verification.enabled' } as const;

export const AgeRestrictedCategoryPreference = { CATEGORIES: 'ordering.menu.age.restricted.categories' } as const;

export const AgeRestrictedWarningPreference = { WARNING: 'ordering.menu.age.restricted.warning' } as const;

/**
 * The callout has both a switch and an end date, which are separate texts; a date has to be parsed
 * before it can be compared with today.
 */
export const FavoritesAndRecentPreference = {
  RECENT_AND_FAVORITE_CALLOUT_ENABLED: 'in.app.recent.favorite.callout.enabled',
  RECENT_AND_FAVORITE_CALLOUT_END_DATE: 'in.app.recent.favorite.callout.end.date',
} as const;

/**
 * The text that goes with this nudge is kept in `TobaccoLoyaltyPreference`, under
 * 'customer.age.verify.nudge.text'.
 */
export const AgeVerifyNudgePreference = { AGE_VERIFY_NUDGE_ENABLED: 'customer.age.verify.nudge.enabled' } as const;

export const AssociateLinkingPreference = { ASSOCIATE_LINKING: 'associate.linking.enabled' } as const;

/**
 * The first two keys are in camel case while the others are dotted. 'tobaccoLoyaltyPreference' is
 * also not the category 'TOBACCOLOYALTYPREFERENCE' in account.ts, as case counts in a lookup. The
 * offer's switch is the beginning of the key of its text, so match whole keys, not prefixes.
 */
export const TobaccoLoyaltyPreference = {
  TOBACCO_LOYALTY_PREFERENCE: 'tobaccoLoyaltyPreference',
  MINIMUM_AGE: 'tobaccoLoyaltyMinimumAge',
  TOBACCO_LOYALTY_REWARD_PREFERENCE: 'rewards.tobacco.enabled',
  TOBACCO_LOYALTY_AGE_VERIFY_TEXT: 'customer.age.verify.nudge.text',
  TOBACCO_LOYALTY_AGE_VERIFY_OFFER_ENABLE: 'rewards.tobacco.age.verify.offer.enabled',
  TOBACCO_LOYALTY_AGE_VERIFY_OFFER_ENABLE_TEXT: 'rewards.tobacco.age.verify.offer.enabled.text',
} as const;

export const RewardsDisclaimer = { REWARDS_DISCLAIMER: 'rewards.eligibility.limitations.disclaimer' } as const;

/**
 * One limit is for each item and the other for the order's quantity, so an item within its own
 * limit can still take the order over the second.
 */
export const OrdersPreference = {
  ORDER_EACH_ITEM_LIMIT: 'orders.each.item.limit',
  ORDER_LIMIT_QUANTITY: 'orders.limit.quantity',
} as const;

export const OrderRefundPreference = { IS_ORDER_REFUND_ENABLED: 'in.app.order.refund.enabled' } as const;

/**
 * These end in 'enable', not in 'enabled' like other switches, and the last one has capitals. A
 * key typed from habit finds nothing.
 */
export const OrderingEnabledPreference = {
  IN_STORE_PAYMENT: 'in.store.payment.enable',
  IN_STORE_TOD: 'in.store.time.of.day.enable',
  TOD_ORDERING: 'Time.Of.Day.Ordering.enable',
} as const;

export const PriceDisclaimer = { PRICE_DISCLAIMER: 'enable.price.disclaimer.on.add.to.bag.screen' } as const;

/**
 * By its key, GENERAL_DISCLAIMER switches the calorie count on or off, whereas
 * NUTRITION_DISCLAIMER stands for the disclaimer itself. Don't show the first as text.
 */
export const GeneralDisclaimer = {
  GENERAL_DISCLAIMER: 'nutrition.items.calories.count.enabled',
  NUTRITION_DISCLAIMER: 'nutrition.disclaimer',
} as const;

/**
 * The switch and the wording arrive separately, so the feature can be on while the text is
 * missing.
 */
export const SodiumFeature = {
  SODIUM_WARNING_FEATURE_ENABLED: 'sodium.warning.feature.enabled',
  SODIUM_WARNING_DISCLAIMER_TEXT: 'sodium.warning.disclaimer.text',
} as const;

export const APP_START_ORDER_CATERING_URL = 'app.start.order.catering.url';
/**
 * The key itself says nothing of gift cards, so search for this constant rather than for the text.
 * The limit is a text, like its default '5', and needs converting before it is compared.
 */
export const TOTAL_GIFT_CARDS_LIMIT = 'total.limit';
/**
 * In minutes, and in text form: multiply by 60 for a countdown in seconds, so '15' gives 900.
 */
export const REWARDS_STORE_OFFER_DURATION_MINUTES = 'rewards.in-store.offer.duration.minutes';
