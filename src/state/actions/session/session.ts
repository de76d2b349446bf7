/*
 * Gathers the session's remaining actions: renewing and storing credentials, the guest's token,
 * the app's state, deep links and a few flags. It also re-exports the start-up and device-settings
 * actions, so importing this module gives those as well. Renewal and the guest's token have
 * request, success and failure actions; most others just set or clear one value. A value set here,
 * such as a deep link's campaign or a recommended item, has its own clearing action.
 */
import type { RuvoAppState } from '#/foundation/constants';
import type { RouteName } from '#/router/routeNames';
import type { Orderable } from '#/state/actions/items/itemLoading';

export * from '#/state/actions/app/deviceSettings';
export * from './appStart';

export const REAUTHORIZE = 'REAUTHORIZE';
/**
 * The value ends in `_ACTION`, as does the failure's, unlike most types here. Compare with the
 * constant instead of typing the text.
 */
export const REAUTHORIZE_SUCCESS_ACTION = 'REAUTHORIZE_SUCCESS_ACTION';
export const REAUTHORIZE_FAILURE_ACTION = 'REAUTHORIZE_FAILURE_ACTION';
export const UPDATE_CREDENTIALS = 'UPDATE_CREDENTIALS';
export const REFRESH_TOKEN_UPDATE_PROGRESS = 'REFRESH_TOKEN_UPDATE_PROGRESS';
export const SET_PAYMENT_TOKEN = 'SET_PAYMENT_TOKEN';
export const GET_ANONYMOUS_USER_TOKEN = 'GET_ANONYMOUS_USER_TOKEN';
export const GET_ANONYMOUS_USER_TOKEN_SUCCESS = 'GET_ANONYMOUS_USER_TOKEN_SUCCESS';
export const GET_ANONYMOUS_USER_TOKEN_FAILURE = 'GET_ANONYMOUS_USER_TOKEN_FAILURE';
export const APP_STATE_UPDATE = 'APP_STATE_UPDATE';
export const SET_BRANCH_PARAM_DEEP_LINK_PATH = 'SET_BRANCH_PARAM_DEEP_LINK_PATH';
export const SET_SELECTED_DEEP_LINK_MENU_CAMPAIGN = 'SET_SELECTED_DEEP_LINK_MENU_CAMPAIGN';
export const CLEAR_SELECTED_DEEP_LINK_MENU_CAMPAIGN = 'CLEAR_SELECTED_DEEP_LINK_MENU_CAMPAIGN';
export const SET_APP_DID_LOAD_FLAG = 'SET_APP_DID_LOAD_FLAG';
export const APP_SESSION_START = 'APP_SESSION_START';
export const SESSION_GORVANE_SHOWN = 'SESSION_GORVANE_SHOWN';
export const SET_REWARDS_CIRCUIT_BREAKER_ACTION = 'SET_REWARDS_CIRCUIT_BREAKER_ACTION';
export const ADD_COMPLEX_RECOMMENDED_ITEM = 'ADD_COMPLEX_RECOMMENDED_ITEM';
export const CLEAR_COMPLEX_RECOMMENDED_ITEM = 'CLEAR_COMPLEX_RECOMMENDED_ITEM';

/** The signed-in customer. The ids come from the gateway, so they are missing between the two halves of a sign-in. */
export type Credentials = {
  /**
   * Every field is optional, so an object with tokens but no ids is valid, and so is an empty one.
   * Check the field that is needed, not just that credentials exist.
   */
  customerId?: string;
  deviceId?: string;
  accessToken?: string;
  refreshToken?: string;
  tokenType?: string;
};

/** The guest's token as the identity provider answers it. */
export type AnonymousUserToken = {
  /**
   * These keys keep the provider's underscores, while `Credentials` uses `accessToken` and
   * `tokenType`. The two shapes can't stand in for each other and must be mapped by name.
   */
  access_token?: string;
  token_type?: string;
  /** Seconds from its arrival. */
  expires_in?: number;
};

/**
 * Both parts are optional, so a campaign may have a type without a name.
 */
type MenuCampaign = { campaignType?: string; campaignName?: string };

/** Renews the tokens, and first leaves the form that has done its work: without a name whatever is shown, with null none. */
export const reAuthorizeAction = (form?: RouteName | null) => ({ type: REAUTHORIZE, form }) as const;
/**
 * The field is called `authInfo` here but `credentials` in `updateCredentialsAction`, though both
 * hold the same shape.
 */
export const reAuthorizeSuccessAction = (authInfo: Credentials) =>
  ({ type: REAUTHORIZE_SUCCESS_ACTION, authInfo }) as const;
/**
 * Says only that renewal failed; there is no error to read a cause from.
 */
export const reAuthorizeFailureAction = () => ({ type: REAUTHORIZE_FAILURE_ACTION }) as const;
export const updateCredentialsAction = (credentials: Credentials) =>
  ({ type: UPDATE_CREDENTIALS, credentials }) as const;
/**
 * One action serves both ends: true marks a renewal under way, false its end. The false must also
 * be sent when renewal fails, or the mark would stay.
 */
export const refreshTokenUpdateProgressAction = (inprogress: boolean) =>
  ({ type: REFRESH_TOKEN_UPDATE_PROGRESS, inprogress }) as const;
/**
 * Called without a token, it carries undefined, which is the only way here to express that there
 * is none.
 */
export const setPaymentTokenAction = (paymentToken?: string) => ({ type: SET_PAYMENT_TOKEN, paymentToken }) as const;

export const getAnonymousUserTokenAction = () => ({ type: GET_ANONYMOUS_USER_TOKEN }) as const;
export const getAnonymousUserTokenSuccessAction = (response: AnonymousUserToken) =>
  ({ type: GET_ANONYMOUS_USER_TOKEN_SUCCESS, response }) as const;
/**
 * The error is unknown rather than an `ApiError`, so narrow it before reading a code or message.
 */
export const getAnonymousUserTokenFailureAction = (error: unknown) =>
  ({ type: GET_ANONYMOUS_USER_TOKEN_FAILURE, error }) as const;

export const appStateUpdateAction = (ruvoAppState: RuvoAppState) => ({ type: APP_STATE_UPDATE, ruvoAppState }) as const;
/**
 * There is no separate clearing action for the path; leaving it out sends undefined.
 */
export const setBranchParamDeepLinkPathAction = (cachedDeepLinkPath?: string) =>
  ({ type: SET_BRANCH_PARAM_DEEP_LINK_PATH, cachedDeepLinkPath }) as const;
export const setSelectedDeepLinkMenuCampaignAction = (campaign: MenuCampaign) =>
  ({ type: SET_SELECTED_DEEP_LINK_MENU_CAMPAIGN, campaign }) as const;
export const clearSelectedDeepLinkMenuCampaignAction = () =>
  ({ type: CLEAR_SELECTED_DEEP_LINK_MENU_CAMPAIGN }) as const;
export const setAppDidLoadFlagAction = () => ({ type: SET_APP_DID_LOAD_FLAG }) as const;
export const appSessionStartAction = () => ({ type: APP_SESSION_START }) as const;
/**
 * Unlike its neighbours, the creator isn't named after its type. It reports that the intro was
 * shown and answers no question, despite the `is`.
 */
export const isGorvaneIntroSeenAction = () => ({ type: SESSION_GORVANE_SHOWN }) as const;
/** `status` is what the loyalty service says of itself: "open" when it is out of service. */
export const setRewardsCircuitBreakerAction = (status?: string) =>
  ({ type: SET_REWARDS_CIRCUIT_BREAKER_ACTION, status }) as const;
export const addComplexRecommendedItemAction = (menuItem: Orderable) =>
  ({ type: ADD_COMPLEX_RECOMMENDED_ITEM, menuItem }) as const;
export const clearComplexRecommendedItemAction = () => ({ type: CLEAR_COMPLEX_RECOMMENDED_ITEM }) as const;
