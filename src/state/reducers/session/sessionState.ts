import { NotificationPermission, PlatFormType, type RetailMediaAdType, RuvoAppState } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { phone } from '#/platform/phone';
import type { SpotlightMessage } from '#/state/actions/app/spotlight';
import type { Orderable } from '#/state/actions/items/itemLoading';
import { AuthStatusCode } from '#/state/actions/session/authStatus';
import type {
  AnonymousUserToken,
  AppPreferences,
  AppSupport,
  AutoReloadProperties,
  Credentials,
  LinkName,
} from '#/state/actions/session/session';
import { LINK_NAMES } from '#/state/actions/session/session';

export type Links = { [Name in LinkName]?: string | null };

export type SessionState = {
  /** The signed-in session is set up. */
  authorized: boolean;
  isLoading: boolean;
  error: ApiError | null;
  ruvoAppState: RuvoAppState | null;
  /** Once complete, this copy is read before the stored ones. */
  credentials: Credentials;
  isMfaEnabled: boolean;
  /** An `AuthStatusCode`, or one that the server has learned since. */
  authStatus?: string;
  messageDescription?: string;
  /** A monitor is checking the credentials or refreshing them; the others wait. */
  refreshTokenInprogress: boolean;
  distilApiToken: string | null;
  anonymousUserToken?: AnonymousUserToken;
  isAnonymousUserTokenLoading: boolean;
  /** A social account to link once the customer is signed in. */
  socialToken?: string;
  paymentToken?: string;
  notificationsPermission?: NotificationPermission | null;
  /** Registration ran once in this process. */
  isPushRegistered: boolean;
  preferences?: AppPreferences['preferences'];
  stateList?: AppPreferences['stateList'];
  appSupport?: AppSupport;
  autoReloadProperties?: Required<AutoReloadProperties>;
  links: Links;
  enableHomeCarouselAutoScroll?: string;
  homeCarouselAutoScrollInterval?: string;
  structuredMessages: readonly SpotlightMessage[];
  /** The first home load of this sign-in has been recorded. */
  didSessionStart: boolean;
  didAppLoad: boolean;
  forceAppStartup: boolean;
  /** Came before Home could follow it. */
  cachedDeepLinkPath?: string;
  selectedDeepLinkMenuCampaign: { campaignType: RetailMediaAdType; campaignName?: string } | null;
  /** A recommended item that must be customised first. */
  menuItemToAddToBag?: Orderable;
  hasShownGorvaneInSession: boolean;
  isRewardsAvailable: boolean;
};

const toLinks = (read: (name: LinkName) => string | null | undefined): Links =>
  Object.fromEntries(LINK_NAMES.map(name => [name, read(name)]));

export const linksOf = (response: AppPreferences) => toLinks(name => response[name]);

export const initialState: SessionState = {
  authorized: false,
  isLoading: false,
  error: null,
  ruvoAppState: phone.os === PlatFormType.IOS ? null : RuvoAppState.ACTIVE,
  credentials: { customerId: '', deviceId: '', accessToken: '', refreshToken: '', tokenType: '' },
  isMfaEnabled: false,
  authStatus: AuthStatusCode.LOGGED_OUT,
  refreshTokenInprogress: false,
  distilApiToken: null,
  isAnonymousUserTokenLoading: false,
  notificationsPermission: NotificationPermission.UNKNOWN,
  isPushRegistered: false,
  preferences: [],
  stateList: [],
  links: toLinks(() => null),
  enableHomeCarouselAutoScroll: '',
  homeCarouselAutoScrollInterval: '',
  structuredMessages: [],
  didSessionStart: false,
  didAppLoad: false,
  forceAppStartup: false,
  selectedDeepLinkMenuCampaign: null,
  hasShownGorvaneInSession: false,
  isRewardsAvailable: true,
};
