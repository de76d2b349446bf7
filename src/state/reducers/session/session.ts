/*
 * Turns each session action into the next session state: credentials, sign-in, start-up data, and
 * values that one screen leaves for another. Signing in takes several actions: the Auth0 success
 * stores the tokens, LOGIN_SUCCESS adds the ids to them, and INITIALIZE_SUCCESS sets authorized,
 * which isSignedIn reads from the store. isLoading is one flag shared by reauthorizing,
 * initializing, the preferences and the structured messages, not a counter. State is replaced and
 * not mutated, and an action without a case returns the same object.
 */
import {
  DEFAULT_RELOAD_CARD_MAX_VALUE,
  DEFAULT_RELOAD_CARD_MIN_VALUE,
  DEFAULT_RELOAD_THRESHOLD_MAX_VALUE,
  DEFAULT_RELOAD_THRESHOLD_MIN_VALUE,
  RetailMediaAdType,
  RuvoAppState,
} from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import { UPDATE_DISTIL_API_TOKEN_SUCCESS } from '#/state/actions/app/botDefence';
import { isKept } from '#/state/actions/app/kept';
import {
  APP_START_PUSH_REGISTRATION,
  REGISTER__FOR_PUSH_NOTIFICATIONS_FAILURE,
  REGISTER__FOR_PUSH_NOTIFICATIONS_SUCCESS,
} from '#/state/actions/messages/notifications';
import { AuthStatusCode, CHECK_AUTH_STATUS_COMPLETE } from '#/state/actions/session/authStatus';
import * as login from '#/state/actions/session/login';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import * as session from '#/state/actions/session/session';
import { isAccountHasMfaEnabled } from '#/state/services/session/tokens';
import { getStoreState } from '#/state/storeRef';
import { initialState, linksOf, type SessionState } from './sessionState';

export { initialState, type SessionState };

/**
 * UNKNOWN is left out because it is the fallback, not something to match.
 */
const CAMPAIGN_TYPES = [RetailMediaAdType.CATEGORY, RetailMediaAdType.MENU_ITEM, RetailMediaAdType.EXTERNAL_LINK];

/**
 * Only the input is lower-cased, so a type matches only if its enum value is itself in lower case.
 * An undefined or unlisted type gives UNKNOWN.
 */
export const getCampingType = (campaignType?: string): RetailMediaAdType =>
  CAMPAIGN_TYPES.find(type => type === campaignType?.toLowerCase()) ?? RetailMediaAdType.UNKNOWN;

/** For what lives outside components. */
export const isSignedIn = () => getStoreState()?.session.authorized ?? false;

/**
 * Every key is present in the result, so spreading it over the state also overwrites a field that
 * the response lacks, with undefined or a default. The limits use || and not ??, so a 0 falls back
 * to the default just as a missing value does. The carousel switch becomes text: true gives
 * 'true', null gives ''.
 */
const preferenceFields = (response: session.AppPreferences) => ({
  preferences: response.preferences,
  stateList: response.stateList,
  appSupport: response.appSupport ?? undefined,
  // A switch may come as what it is.
  enableHomeCarouselAutoScroll: String(response.enableHomeCarouselAutoScroll ?? ''),
  homeCarouselAutoScrollInterval: response.homeCarouselAutoScrollInterval,
  links: linksOf(response),
  autoReloadProperties: {
    loadAmountMax: response.autoReloadProperties?.loadAmountMax || DEFAULT_RELOAD_CARD_MAX_VALUE,
    loadAmountMin: response.autoReloadProperties?.loadAmountMin || DEFAULT_RELOAD_CARD_MIN_VALUE,
    thresholdMin: response.autoReloadProperties?.thresholdMin || DEFAULT_RELOAD_THRESHOLD_MIN_VALUE,
    thresholdMax: response.autoReloadProperties?.thresholdMax || DEFAULT_RELOAD_THRESHOLD_MAX_VALUE,
  },
});

export function sessionReducer(state = initialState, action: AppAction): SessionState {
  switch (action.type) {
    // Signing in and out
    case login.AUTH0_UNIVERSAL_LOGIN_SUCCESS: {
      const { accessToken, refreshToken, tokenType } = action.credentials;
      // Replaces the whole object, so the customerId and deviceId of an earlier sign-in are gone
      // until LOGIN_SUCCESS supplies new ones.
      return { ...state, credentials: { accessToken, refreshToken, tokenType } };
    }
    case login.LOGIN_SUCCESS: {
      const { customerId, deviceId } = action.loginResponse;
      // The response brings no token to this case, so the MFA flag is worked out from the one
      // already in the state. The Auth0 success must therefore be reduced first. The anonymous
      // token is dropped, as the customer now has credentials.
      return {
        ...state,
        credentials: { ...state.credentials, customerId, deviceId },
        isMfaEnabled: isAccountHasMfaEnabled(state.credentials.accessToken),
        ruvoAppState: RuvoAppState.ACTIVE,
        anonymousUserToken: undefined,
      };
    }
    case login.SET_SHOULD_LINK_SOCIAL_ACCOUNT:
      return { ...state, socialToken: action.socialToken };
    // Whoever signs in next may be somebody else.
    case login.AUTH0_UNIVERSAL_LOGIN:
    case login.LINK_SOCIAL_SUCCESS:
      return { ...state, socialToken: undefined };
    case CHECK_AUTH_STATUS_COMPLETE: {
      const { authStatus, msgDescription } = action.authStatusResponse;
      return { ...state, authStatus, messageDescription: msgDescription };
    }
    case LOGOUT_SUCCESS: {
      // Starts from initialState, so a field added to the state is reset at sign-out unless it is
      // named here. The app state is set explicitly because its initial value is null on iOS.
      // Links and reload limits are not carried over.
      const { distilApiToken, anonymousUserToken, preferences } = state;
      return { ...initialState, distilApiToken, anonymousUserToken, preferences, ruvoAppState: RuvoAppState.ACTIVE };
    }

    // Tokens
    case session.UPDATE_CREDENTIALS:
      // Takes the token from the action, because the state still holds the old one. The
      // credentials are replaced and not merged, so the action must carry the ids as well.
      return {
        ...state,
        credentials: action.credentials,
        isMfaEnabled: isAccountHasMfaEnabled(action.credentials.accessToken),
      };
    case session.REFRESH_TOKEN_UPDATE_PROGRESS:
      return { ...state, refreshTokenInprogress: action.inprogress };
    case session.REAUTHORIZE:
      return { ...state, isLoading: true };
    case session.REAUTHORIZE_SUCCESS_ACTION:
    // Neither outcome touches the credentials; new tokens reach the state through
    // UPDATE_CREDENTIALS.
    case session.REAUTHORIZE_FAILURE_ACTION:
      return { ...state, isLoading: false };
    case session.SET_PAYMENT_TOKEN:
      return { ...state, paymentToken: action.paymentToken };
    case session.GET_ANONYMOUS_USER_TOKEN:
      // Has a flag of its own, so fetching this token neither raises nor ends isLoading.
      return { ...state, isAnonymousUserTokenLoading: true };
    case session.GET_ANONYMOUS_USER_TOKEN_SUCCESS:
      return {
        ...state,
        anonymousUserToken: action.response,
        isAnonymousUserTokenLoading: false,
        ruvoAppState: RuvoAppState.ACTIVE,
      };
    case session.GET_ANONYMOUS_USER_TOKEN_FAILURE:
      // A token fetched earlier stays in place, and the error is not recorded.
      return { ...state, isAnonymousUserTokenLoading: false };
    case UPDATE_DISTIL_API_TOKEN_SUCCESS:
      return { ...state, distilApiToken: action.distilApiToken };

    // Start-up
    case session.INITIALIZE:
    case session.GET_APP_PREFERENCE:
    case session.GET_STRUCTURED_MESSAGES:
      return { ...state, isLoading: true };
    case session.INITIALIZE_SUCCESS:
      // The one case that sets authorized to true. LOGIN_SUCCESS alone doesn't make isSignedIn
      // answer true.
      return {
        ...state,
        authorized: true,
        isLoading: false,
        authStatus: AuthStatusCode.LOGGED_IN,
        notificationsPermission: action.initialized.notificationsPermission,
        ruvoAppState: RuvoAppState.ACTIVE,
      };
    case session.INITIALIZE_FAILURE:
      return { ...state, authorized: false, isLoading: false };
    case session.GET_APP_PREFERENCE_SUCCESS:
      // When isKept accepts the action, isLoading stays as it was, so a load still running goes on
      // showing. Otherwise the response ends it. With isLoading true, the first gives true and the
      // second false.
      return { ...state, ...preferenceFields(action.response), isLoading: isKept(action) && state.isLoading };
    case session.GET_APP_PREFERENCE_FAILURE:
      return { ...state, error: action.error, isLoading: false };
    case session.GET_STRUCTURED_MESSAGES_SUCCESS:
      // Each message is copied one level deep, so the state has its own message objects, while
      // anything nested is still shared with the action.
      return { ...state, structuredMessages: action.messages.map(message => ({ ...message })), isLoading: false };
    case session.GET_STRUCTURED_MESSAGES_FAILURE:
      return { ...state, isLoading: false };
    case REGISTER__FOR_PUSH_NOTIFICATIONS_SUCCESS:
    case REGISTER__FOR_PUSH_NOTIFICATIONS_FAILURE:
      // Failure carries a permission too, so both outcomes update it.
      return { ...state, notificationsPermission: action.permission };
    case APP_START_PUSH_REGISTRATION:
      return { ...state, isPushRegistered: true };
    case session.APP_STATE_UPDATE:
      return { ...state, ruvoAppState: action.ruvoAppState };
    case session.FORCE_APP_STARTUP:
      return { ...state, forceAppStartup: action.forceAppStartup };
    case session.SET_APP_DID_LOAD_FLAG:
      return { ...state, didAppLoad: true };
    case session.APP_SESSION_START:
      // Goes back to false at sign-out, so the next sign-in can record its own start.
      return { ...state, didSessionStart: true };

    // What Home, the menu and the bag leave here for one another
    case session.SET_BRANCH_PARAM_DEEP_LINK_PATH:
      return { ...state, cachedDeepLinkPath: action.cachedDeepLinkPath };
    case session.SET_SELECTED_DEEP_LINK_MENU_CAMPAIGN: {
      const { campaignType, campaignName } = action.campaign;
      // The type is normalised before it is stored, so readers can compare it with the enum
      // whatever letter case the link used.
      return {
        ...state,
        selectedDeepLinkMenuCampaign: { campaignType: getCampingType(campaignType), campaignName },
      };
    }
    case session.CLEAR_SELECTED_DEEP_LINK_MENU_CAMPAIGN:
      return { ...state, selectedDeepLinkMenuCampaign: null };
    case session.ADD_COMPLEX_RECOMMENDED_ITEM:
      return { ...state, menuItemToAddToBag: action.menuItem };
    case session.CLEAR_COMPLEX_RECOMMENDED_ITEM:
      return { ...state, menuItemToAddToBag: undefined };
    case session.SESSION_GORVANE_SHOWN:
      return { ...state, hasShownGorvaneInSession: true };
    case session.SET_REWARDS_CIRCUIT_BREAKER_ACTION:
      // Only 'open', in any letter case, switches rewards off: 'OPEN' gives false, 'closed' gives
      // true. A missing status counts as available, like the initial state.
      return { ...state, isRewardsAvailable: action.status?.toLowerCase() !== 'open' };
    default:
      return state;
  }
}
