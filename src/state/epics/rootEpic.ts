import { checkAppMaintenanceStatus } from '../services/appMaintenance';
import { checkAuthStatus } from '../services/authStatus';
import { deleteCustomerAccount, getCustomerAccount } from '../services/customerAccount';
import { getCustomerHome } from '../services/customerHome';
import { getCurrentPosition } from '../services/location';
import { auth0Login, linkSocial, login, updateUnauthenticatedUserTokens } from '../services/login';
import { logout } from '../services/logout';
import { setOrderConfiguration } from '../services/orderSetup';
import { getSuggestions } from '../services/places';
import { getUserRewards, offlineRewardsSync } from '../services/rewards';
import { getScreenMessages } from '../services/screenMessages';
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
} from '../services/startUp';
import { getStoreDeliveryDetails, getStoreDetail } from '../services/storeDetails';
import {
  addFavorites,
  getRecentStores,
  getStores,
  getStoresForUnauthenticatedCustomer,
  removeFavorites,
} from '../services/stores';
import { createGetAnonymousUserTokenEpic } from './anonymousUser';
import { createCheckAppMaintenanceStatusEpic } from './appMaintenance';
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
import { createDeleteCustomerAccountEpic, createGetCustomerAccountEpic } from './customerAccount';
import { createLoadCustomerHomeEpic } from './customerHome';
import {
  createDeviceLocationPermissionSettingsEpic,
  createGetDeviceCoordinatesEpic,
  createGetDeviceIdEpic,
  createGetDeviceInfoSettingsEpic,
  createGetDevicePaymentSettingsEpic,
  createSyncDeviceDataEpic,
  createUpdateDeviceInformationEpic,
} from './deviceData';
import { EPIC_ORDER, type EpicName } from './epicOrder';
import { createLogoutEpic, createOnLogoutSuccessEpic } from './logout';
import { createNavigateToScreenEpic } from './navigateToScreen';
import { createSetOrderConfigurationEpic } from './orderSetup';
import { createGetSuggestionsEpic } from './placeSearch';
import { createGetRewardsEpic, createOfflineRewardsSyncEpic, keepRedeemedOffersEpic } from './rewards';
import type { Epic } from './runner';
import { createScreenMessagesEpic } from './screenMessages';
import { createGetStoreDeliveryDetailsEpic, createGetStoreDetailEpic } from './storeDetails';
import {
  createAddFavoritesEpic,
  createGetRecentStoresEpic,
  createGetStoresEpic,
  createRemoveFavoritesEpic,
} from './stores';

// Every epic, given its services, under the name of its factory. The order that counts is that of EPIC_ORDER.
const epics: Partial<Record<EpicName, Epic>> = {
  createInitializerEpic: createInitializerEpic(initialize),
  createReAuthorizationAndNavigateBackEpic: createReAuthorizationAndNavigateBackEpic(reAuth),
  createGetAppPreferenceEpic: createGetAppPreferenceEpic(getAppPreference),
  createGetStructuredMessagesEpic: createGetStructuredMessagesEpic(getStructuredMessages),
  createGetDeviceIdEpic: createGetDeviceIdEpic(getDeviceId),
  createUpdateDeviceInformationEpic: createUpdateDeviceInformationEpic(updateDeviceInformation),
  createGetAnonymousUserTokenEpic: createGetAnonymousUserTokenEpic(getAnonymousUserToken),
  createGetSuggestionsEpic: createGetSuggestionsEpic(getSuggestions),
  createLogoutEpic: createLogoutEpic(logout),
  createOnLogoutSuccessEpic: createOnLogoutSuccessEpic(),
  createGetStoresEpic: createGetStoresEpic(getCurrentPosition, getStores, getStoresForUnauthenticatedCustomer),
  createAddFavoritesEpic: createAddFavoritesEpic(addFavorites),
  createRemoveFavoritesEpic: createRemoveFavoritesEpic(removeFavorites),
  createGetRecentStoresEpic: createGetRecentStoresEpic(getRecentStores),
  createSetOrderConfigurationEpic: createSetOrderConfigurationEpic(setOrderConfiguration),
  createGetStoreDetailEpic: createGetStoreDetailEpic(getStoreDetail),
  createGetStoreDeliveryDetailsEpic: createGetStoreDeliveryDetailsEpic(getStoreDeliveryDetails),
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
  createCheckAppMaintenanceStatusEpic: createCheckAppMaintenanceStatusEpic(checkAppMaintenanceStatus),
  createScreenMessagesEpic: createScreenMessagesEpic(getScreenMessages),
  createNavigateToScreenEpic: createNavigateToScreenEpic(),
  createGetCustomerAccountEpic: createGetCustomerAccountEpic(getCustomerAccount),
  createDeleteCustomerAccountEpic: createDeleteCustomerAccountEpic(deleteCustomerAccount),
  createLoadCustomerHomeEpic: createLoadCustomerHomeEpic(getCustomerHome),
  createGetRewardsEpic: createGetRewardsEpic(getCurrentPosition, getUserRewards),
  createOfflineRewardsSyncEpic: createOfflineRewardsSyncEpic(offlineRewardsSync),
  keepRedeemedOffersEpic,
};

export const rootEpics: readonly Epic[] = EPIC_ORDER.flatMap(name => epics[name] ?? []);
