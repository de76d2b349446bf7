import { reviewOrderRoutes } from '../../checkout/review-order/routes';
import { checkoutRoutes } from '../../checkout/routes';
import { ComingScreen } from '../../common/ComingScreen';
import { checkInRoute } from '../../home/curbside-check-in/routes';
import { deliveryRoutes } from '../../in-app-delivery/routes';
import { bagRoutes } from '../../order/bag/routes';
import { confirmationRoutes } from '../../order/confirmation/routes';
import { itemRoutes } from '../../order/item-customization/routes';
import { orderHelpRoutes } from '../../order/order-help/routes';
import { recentOrdersRoutes } from '../../order/recent-orders/routes';
import { payRoutes } from '../../pay/routes';
import { profileRoutes } from '../../profile/routes';
import { noHeader } from '../../router/options';
import type { AppRoutes } from '../../router/types';
import { storeRoutes } from '../../stores/routes';
import { curbsideHeader } from '../headers/curbsideHeader';
import { TabsNavigator, tabsRouter } from '../TabsNavigator';
import { appScreen } from './appScreen';

/**
 * All that the signed-in app can show above its tabs. Features go by these names, and each enters its own screens
 * by a table beside them.
 */
export const rootRoutes = {
  Tabs: { screen: () => TabsNavigator, router: tabsRouter, path: 'base/tabs', options: noHeader },
  Spotlight: { screen: appScreen('SpotlightScreen'), path: 'base/spotlight' },
  NotificationPermissions: { screen: () => ComingScreen, path: 'base/notification-permissions' },
  IDFAPrompt: { screen: () => ComingScreen },
  FuelHowItWorks: { screen: () => ComingScreen },
  WebView: { screen: appScreen('WebViewScreen'), path: 'base/web-view' },
  WebViewAgeVerify: { screen: appScreen('WebViewAgeVerifyScreen'), path: 'base/web-view', options: noHeader },
  WebViewSweepstakes: { screen: appScreen('WebViewSweepstakesScreen'), path: 'base/web-view' },
  RewardsTransactionsDetails: { screen: () => ComingScreen, path: 'base/tabs/transaction-detail' },
  AddGiftCard: { screen: () => ComingScreen, path: 'base/giftcards' },
  ManageCards: { screen: () => ComingScreen, path: 'base/giftcards/manage-gift-cards' },
  GiftCardDetail: { screen: () => ComingScreen, path: 'base/pay/giftcards/giftcard-detail' },
  ForcedUpgrade: { screen: appScreen('ForcedUpgradeScreen'), path: 'base/forced-upgrades' },
  RewardStore: { screen: () => ComingScreen },
  TobaccoRewardsStore: { screen: () => ComingScreen },
  FuelTransactions: { screen: () => ComingScreen, path: 'base/fuel-receipt/fuel' },
  RewardsTransactions: { screen: () => ComingScreen, path: 'base/fuel-receipt/order' },
  ViewFuelTransactionDetail: { screen: () => ComingScreen, path: 'base/fuel-transaction-detail' },
  FuelPumpNumberEntry: { screen: () => ComingScreen, path: 'base/fuel' },
  FuelRewardsPayment: { screen: () => ComingScreen, path: 'base/fuel/checkout' },
  FuelPumpActivatedSuccess: { screen: () => ComingScreen, path: 'base/fuel/checkout' },
  FuelChangePaymentMethod: { screen: () => ComingScreen, path: 'base/fuel/checkout' },
  FuelStoresList: { screen: () => ComingScreen, path: 'base/fuel-stores' },
  CurbsideCheckIn: { ...checkInRoute, options: curbsideHeader },
  ReloadGiftCardAtCheckout: { screen: () => ComingScreen },
  ReloadGiftCardPaymentMethod: { screen: () => ComingScreen },
  VerificationCode: { screen: () => ComingScreen, path: 'base/profile/manage-verification-code' },
  AddNewCheckoutGiftCard: { screen: () => ComingScreen },
  AddVirtualCheckoutGiftCard: { screen: () => ComingScreen },
  SelectCheckoutPayment: { screen: () => ComingScreen },
  AddNewGiftCard: { screen: () => ComingScreen, path: 'base/giftcards/add-gift-card/add-new-gift-card' },
  ApplicationMenu: {
    screen: appScreen('ApplicationMenuScreen'),
    path: 'base/src/ApplicationMenuScreen',
    options: noHeader,
  },
  SweepstakesTransactions: {
    screen: () => ComingScreen,
    path: 'base/src/profile/transaction-history/SweepstakesTransactionsScreen',
  },
  ActiveFencesScreen: { screen: () => ComingScreen, path: 'base/src/profile/transaction-history/ActiveFencesScreen' },
  LiveActivitiesScreen: { screen: () => ComingScreen },
  AccountSettingsAndPreferences: {
    screen: () => ComingScreen,
    path: 'base/src/account-settings-and-preferences-screen',
  },
  EditPersonalInfo: { screen: () => ComingScreen, path: 'base/profile/edit-personal-info' },
  UnlinkSocialAccounts: {
    screen: () => ComingScreen,
    path: 'base/src/profile/edit-personal-information/UnlinkSocialAccountsScreen',
  },
  LinkAssociateAccount: { screen: () => ComingScreen, path: 'base/profile/edit-personal-info/link-associate' },
  AssociateAccountStatus: {
    screen: () => ComingScreen,
    path: 'base/src/profile/associates/AssociateAccountStatusScreen',
  },
  LinkRewardsCard: { screen: () => ComingScreen, path: 'base/src/pay/reward-card/LinkRewardsCardScreen' },
  EditEmail: { screen: () => ComingScreen, path: 'base/src/profile/edit-personal-information/EditEmailScreen' },
  TobaccoRewardStoresList: { screen: () => ComingScreen, path: 'base/tobacco-loyalty' },
  PointExpirationDetails: { screen: () => ComingScreen, path: 'base/src/rewards/RewardsTransactionsScreen' },
  AuthorizedAgeVerificationScreen: {
    screen: () => ComingScreen,
    path: 'base/src/profile/AuthorizedAgeVerificationScreen',
  },
  ...confirmationRoutes,
  ...checkoutRoutes,
  ...bagRoutes,
  ...deliveryRoutes,
  ...itemRoutes,
  ...orderHelpRoutes,
  ...recentOrdersRoutes,
  ...payRoutes,
  ...profileRoutes,
  ...reviewOrderRoutes,
  ...storeRoutes,
} satisfies AppRoutes;
