import type { EpicTable } from '#/state/epics/epicOrder';
import { getCurrentPosition } from '#/state/services/app/location';
import { checkAuthStatus } from '#/state/services/session/authStatus';
import { auth0Login, linkSocial, login, updateUnauthenticatedUserTokens } from '#/state/services/session/login';
import { logout } from '#/state/services/session/logout';
import {
  deviceLocationPermission,
  getAnonymousUserToken,
  getAppPreference,
  getDeviceId,
  getDeviceInfoSettings,
  getDevicePaymentSettings,
  getStructuredMessages,
  initialize,
  loadLocallyStoredData,
  reAuth,
  shouldSyncDeviceData,
  updateDeviceInformation,
} from '#/state/services/session/startUp';
import { createGetAnonymousUserTokenEpic } from './anonymousUser';
import {
  createGetAppPreferenceEpic,
  createGetStructuredMessagesEpic,
  createInitializerEpic,
  createReAuthorizationAndNavigateBackEpic,
  loadLocallySavedDataEpic,
} from './appStart';
import {
  createAuth0UniversalLoginEpic,
  createLinkSocialEpic,
  createLoginEpic,
  createRegisterSocialLoginEpic,
  createUpdateUnauthenticatedUserTokensEpic,
  verifyAuth0UserAccountEpic,
} from './authentication';
import { createCheckAuthStatusEpic } from './authStatus';
import { createUpdateDistilApiTokenEpic } from './botDefence';
import {
  createDeviceLocationPermissionSettingsEpic,
  createGetDeviceCoordinatesEpic,
  createGetDeviceIdEpic,
  createGetDeviceInfoSettingsEpic,
  createGetDevicePaymentSettingsEpic,
  createSyncDeviceDataEpic,
  createUpdateDeviceInformationEpic,
} from './deviceData';
import { createLogoutEpic, createOnLogoutSuccessEpic } from './logout';

export const sessionEpics = {
  createInitializerEpic: createInitializerEpic(initialize),
  createReAuthorizationAndNavigateBackEpic: createReAuthorizationAndNavigateBackEpic(reAuth),
  createGetAppPreferenceEpic: createGetAppPreferenceEpic(getAppPreference),
  createGetStructuredMessagesEpic: createGetStructuredMessagesEpic(getStructuredMessages),
  createGetDeviceIdEpic: createGetDeviceIdEpic(getDeviceId),
  createUpdateDeviceInformationEpic: createUpdateDeviceInformationEpic(updateDeviceInformation),
  createGetAnonymousUserTokenEpic: createGetAnonymousUserTokenEpic(getAnonymousUserToken),
  createLogoutEpic: createLogoutEpic(logout),
  createOnLogoutSuccessEpic: createOnLogoutSuccessEpic(),
  createCheckAuthStatusEpic: createCheckAuthStatusEpic(checkAuthStatus),
  createAuth0UniversalLoginEpic: createAuth0UniversalLoginEpic(auth0Login),
  createUpdateDistilApiTokenEpic: createUpdateDistilApiTokenEpic(),
  createLoginEpic: createLoginEpic(login),
  createUpdateUnauthenticatedUserTokensEpic: createUpdateUnauthenticatedUserTokensEpic(updateUnauthenticatedUserTokens),
  createLinkSocialEpic: createLinkSocialEpic(linkSocial),
  createRegisterSocialLoginEpic: createRegisterSocialLoginEpic(auth0Login),
  verifyAuth0UserAccountEpic: verifyAuth0UserAccountEpic(auth0Login),
  createGetDevicePaymentSettingsEpic: createGetDevicePaymentSettingsEpic(getDevicePaymentSettings),
  createDeviceLocationPermissionSettingsEpic: createDeviceLocationPermissionSettingsEpic(deviceLocationPermission),
  createGetDeviceInfoSettingsEpic: createGetDeviceInfoSettingsEpic(getDeviceInfoSettings),
  createSyncDeviceDataEpic: createSyncDeviceDataEpic(shouldSyncDeviceData),
  loadLocallySavedDataEpic: loadLocallySavedDataEpic(loadLocallyStoredData),
  createGetDeviceCoordinatesEpic: createGetDeviceCoordinatesEpic(getCurrentPosition),
} satisfies EpicTable;
