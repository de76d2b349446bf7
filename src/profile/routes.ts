import { comingRoute } from '#/common/faces/ComingScreen';
import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

const profileScreen = later(() => import('./screens'));

export const profileRoutes = {
  AccountSettingsAndPreferences: comingRoute('base/src/account-settings-and-preferences-screen'),
  EditPersonalInfo: comingRoute('base/profile/edit-personal-info'),
  EditEmail: comingRoute('base/src/profile/edit-personal-information/EditEmailScreen'),
  VerificationCode: comingRoute('base/profile/manage-verification-code'),
  UnlinkSocialAccounts: comingRoute('base/src/profile/edit-personal-information/UnlinkSocialAccountsScreen'),
  LinkAssociateAccount: comingRoute('base/profile/edit-personal-info/link-associate'),
  AssociateAccountStatus: comingRoute('base/src/profile/associates/AssociateAccountStatusScreen'),
  LinkRewardsCard: comingRoute('base/src/pay/reward-card/LinkRewardsCardScreen'),
  TransactionHistoryLanding: {
    screen: profileScreen('TransactionHistoryLandingScreen'),
    path: 'base/src/profile/transaction-history/TransactionHistoryLandingScreen',
  },
} satisfies AppRoutes;
