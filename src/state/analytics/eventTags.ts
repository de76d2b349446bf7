// Names as the analytics service knows them, blanks, capitals and misspellings included.

export const EventHeaderTags = {
  // names of events
  COMPONENT_TAP: 'component_tap',
  COMPONENT_VIEW: 'component_view',
  COMPONENT_SUBMIT: 'component_submit',
  COMPONENT_CHANGE: 'component_change',
  TECHNICAL: 'technical',
  APP_CRASH: 'custom_app_crash',
  APP_SCREEN_VIEW: 'app_screen_view',
  CUSTOM_MODAL_VIEW: 'custom_modal_view',
  MONITORED_EXPECTED_ERRORS: 'monitored_expected_errors',
  BRANCH_DEEP_LINK_ATTRIBUTION: 'branch_deep_link_attribution',
  GEOFENCE_EXPIRED: 'geofence_expired',
  GEOFENCE_CREATED: 'geofence_created',
  GEOFENCE_DETECTED: 'geofence_detected',

  // words for components
  BUTTON: 'button',
  EIAV_BUTTON: 'EAIV button',
  BANNER: 'banner',
  PRODUCT_LIST: 'product list',
  PRODUCT_DETAIL: 'product detail',
  ITEM_CUSTOMIZATION: 'item customization',
  LIST_OPTION: 'list option',
  TOGGLE: 'toggle',
  BAG: 'bag',
  LINK: 'link',
  FORM: 'form',
  TILE: 'tile',
  CARD: 'card',
  ICON: 'icon',
  MODAL: 'modal',
  TAB: 'tab',
  FOOTER_TAB: 'footer navigation tab',
  ALERT: 'alert',
  TEXT_BOX: 'text box',
  TRANSACTION_RECEIPT: 'transaction receipt',
  ERROR_MESSAGE: 'error message',
  ERROR: 'error',
  SCREEN: 'screen',
  SCREEN_VERSION: 'screen version',
  SELECTOR: 'selector',
  HOME_SCREEN_TILE: 'homescreen tile',
  RECOMMENDED_PRODUCT_CARD: 'recommended product card',
  HOME_HEADER_BUTTON: 'home header button',
  HOME_TILE: 'home tile',
  REWARDS_PTS_BUTTON: 'rewards pts button',
  REWARDS_TILE: 'rewards tile',
  REWARDS_DETAILS: 'rewards detail',
  REDEEM_REWARDS_BUTTON: 'redeem reward button',
  FUE_LANDING_TILE: 'fuel landing tile',
  MENU_BUTTON: 'menu button',
  REWARDS_STORE: 'rewards store',
  BROWSE_TOBACCO_REWARDS: 'browse tobacco rewards',
  TOBACCO_OFFER_SCAN: 'tobacco offer scan',
  REDEEM_INSTORE_NOW_MODAL: 'redeem in store now modal button',
  REDEMPTION_TIMER_CONFIRMATION_MODAL: 'redemption timer confirmation modal button',
  REDEEM_OFFER_DETAIL_MODAL: 'offer details modal',
  REDEEM_OFFER_DETAIL_MODAL_BUTTON: 'offer details modal button',
  PROMO_TILE: 'promo tile',
} as const;

/**
 * This constant and those below stand outside EventHeaderTags and are imported one by one. Their
 * texts follow no common style: most tags are lower case with underscores or blanks, while this
 * one joins capitalised words. Match the text exactly when comparing, because case counts.
 */
export const REFRESH_TOKEN_EVENT = 'RefreshTokenUpdate';
export const SAVE_TOKEN_EVENT = 'SaveTokenEvent';
/**
 * The event name under which trackAppState in interactions.ts sends the app's state, a message and
 * the device id. Changing this text would start a new event and leave the earlier counts under the
 * old name.
 */
export const APP_STATE_CHANGE = 'AppStateChange';
/**
 * A fixed label, not a token itself, so it says nothing about a particular session.
 */
export const ANONYMOUS_TOKEN = 'anonymousToken';
/**
 * Here the text repeats the constant's name, capitals included. Renaming the constant alone leaves
 * the text as it was.
 */
export const ANDROID_AUTH0LOGIN = 'ANDROID_AUTH0LOGIN';
export const ANDROID_LOGIN = 'ANDROID_LOGIN';
