/*
 * Holds the actions and shapes of start-up: what is read from the phone, the preferences and the
 * structured messages. Each of these three has a request, a success that carries the result and a
 * failure. Reading the locally stored data and forcing a start-up are single actions without an
 * outcome of their own. The creators only build objects, so the work happens in whatever handles
 * them.
 */
import type { NotificationPermission } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { SpotlightMessage } from '#/state/actions/app/spotlight';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';

export const INITIALIZE = 'INITIALIZE';
export const INITIALIZE_SUCCESS = 'INITIALIZE_SUCCESS';
export const INITIALIZE_FAILURE = 'INITIALIZE_FAILURE';
export const GET_APP_PREFERENCE = 'GET_APP_PREFERENCE';
export const GET_APP_PREFERENCE_SUCCESS = 'GET_APP_PREFERENCE_SUCCESS';
export const GET_APP_PREFERENCE_FAILURE = 'GET_APP_PREFERENCE_FAILURE';
export const GET_STRUCTURED_MESSAGES = 'GET_STRUCTURED_MESSAGES';
export const GET_STRUCTURED_MESSAGES_SUCCESS = 'GET_STRUCTURED_MESSAGES_SUCCESS';
export const GET_STRUCTURED_MESSAGES_FAILURE = 'GET_STRUCTURED_MESSAGES_FAILURE';
export const LOAD_LOCALLY_STORED_DATA = 'LOAD_LOCALLY_STORED_DATA';
export const FORCE_APP_STARTUP = 'FORCE_APP_STARTUP';

/** What start-up read from the phone. */
export type StartUpRecord = {
  /**
   * Null and absent are both allowed here, so a check should cover the two.
   */
  notificationsPermission?: NotificationPermission | null;
  /** Absent when none are stored. */
  redeemedOffers?: readonly RedeemedOffer[];
  authorized: boolean;
};

/** The server's verdict on the app's version. */
export const UserMobileVersionUpgrade = { OK: 'OK', PROMPT: 'PROMPT', FORCE: 'FORCE' } as const;
/**
 * The union of the object's values, 'OK' | 'PROMPT' | 'FORCE'. It is derived, so a value added to
 * the object joins the type, and the shared name lets one import serve both.
 */
export type UserMobileVersionUpgrade = (typeof UserMobileVersionUpgrade)[keyof typeof UserMobileVersionUpgrade];

export type AppSupport = {
  /**
   * This can be absent, and `appSupport` around it can be null, so a reader must also handle
   * having no verdict.
   */
  userMobileVersionUpgrade?: UserMobileVersionUpgrade;
  userMobilePromptTitle?: string;
  userMobilePromptDescription?: string;
  userMobilePromptBody?: string;
  userMobileAdditionalInfoTitle?: string;
  userMobileAdditionalInfoDescription?: string;
  userMobileAdditionalInfoBody?: string;
};

/**
 * Each bound is optional on its own: a maximum can come without its minimum.
 */
export type AutoReloadProperties = {
  loadAmountMax?: number;
  loadAmountMin?: number;
  thresholdMin?: number;
  thresholdMax?: number;
};

/** Web pages whose addresses come with the preferences. */
export const LINK_NAMES = [
  'homeAdspotImageUrl',
  'externalPriPolIosPageLink',
  'externalPriPolAndroidPageLink',
  'externalHelpPageLink',
  'externalNutritionalPageLink',
  'externalFeedbackPageLink',
  'externalWelcomePageLink',
  'externalTcIosPageLink',
  'externalTcAndroidPageLink',
  'externalStoredCredentialAgreementPageLink',
  'externalNoFinIncIosPageLink',
  'externalNoFinIncAndroidPageLink',
  'externalRewardPrgTnCAndroidPageLink',
  'externalRewardPrgTnCIosPageLink',
  'externalHowItWorks',
] as const;
/**
 * Derived from the list, which is why that is `as const`: without it this would be plain `string`.
 * A name added there becomes an optional key of `AppPreferences` too.
 */
export type LinkName = (typeof LINK_NAMES)[number];

export type AppPreferences = {
  preferences?: readonly { preferenceCategory: string; description: string }[];
  /**
   * The entries are unknown, so they must be narrowed before use.
   */
  stateList?: readonly unknown[];
  appSupport?: AppSupport | null;
  autoReloadProperties?: AutoReloadProperties | null;
  /**
   * This is text, not a boolean: a bare truth check would take "false" for true. The interval
   * below is text as well.
   */
  enableHomeCarouselAutoScroll?: string;
  homeCarouselAutoScrollInterval?: string;
  /**
   * May be a number or text, so convert it before calculating: "5" + 1 is "51".
   */
  appMaintenanceCheckFrequency?: number | string;
} & { [Name in LinkName]?: string | null };

export const initializeAction = () => ({ type: INITIALIZE }) as const;
export const initializeSuccessAction = (initialized: StartUpRecord) =>
  ({ type: INITIALIZE_SUCCESS, initialized }) as const;
export const initializeFailureAction = (error: ApiError) => ({ type: INITIALIZE_FAILURE, error }) as const;

/**
 * When `isAppStartup` is left out the action holds undefined, not false.
 */
export const getAppPreferenceAction = (isLoggedIn: boolean, isAppStartup?: boolean) =>
  ({ type: GET_APP_PREFERENCE, isLoggedIn, isAppStartup }) as const;
export const getAppPreferenceSuccessAction = (response: AppPreferences) =>
  ({ type: GET_APP_PREFERENCE_SUCCESS, response }) as const;
export const getAppPreferenceFailureAction = (error: ApiError) =>
  ({ type: GET_APP_PREFERENCE_FAILURE, error }) as const;

export const getStructuredMessagesAction = () => ({ type: GET_STRUCTURED_MESSAGES }) as const;
/**
 * The fields are spread onto the action itself, so the list is read as `action.messages`. They
 * come after `type`, so a `type` among them would replace the action's own.
 */
export const getStructuredMessagesSuccessAction = (fields: { messages: readonly SpotlightMessage[] }) =>
  ({ type: GET_STRUCTURED_MESSAGES_SUCCESS, ...fields }) as const;
/**
 * Carries no error, unlike the other two failures here.
 */
export const getStructuredMessagesFailureAction = () => ({ type: GET_STRUCTURED_MESSAGES_FAILURE }) as const;

export const loadLocallyStoredDataAction = () => ({ type: LOAD_LOCALLY_STORED_DATA }) as const;
export const forceAppStartupAction = (forceAppStartup: boolean) =>
  ({ type: FORCE_APP_STARTUP, forceAppStartup }) as const;
