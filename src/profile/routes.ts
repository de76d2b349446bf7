/*
 * Ties the route names of the profile area to their screens and paths. The screens are picked by
 * export name from one module behind a deferred import, the same one the profile dialogs use.
 */
import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

/**
 * The import is wrapped in a function, so building this table does not by itself request the
 * screens.
 */
const profileScreen = later(() => import('./screens'));

/**
 * Code navigates by these keys, such as LinkAssociateAccount, so renaming one means changing its
 * callers. The paths are independent strings that need not match folders or keys. Using satisfies
 * checks each entry yet keeps the exact keys in the type.
 */
export const profileRoutes = {
  AccountSettingsAndPreferences: {
    screen: profileScreen('AccountSettingsAndPreferencesScreen'),
    path: 'base/src/account-settings-and-preferences-screen',
  },
  EditPersonalInfo: { screen: profileScreen('EditPersonalInformationScreen'), path: 'base/profile/edit-personal-info' },
  EditEmail: {
    screen: profileScreen('EditEmailScreen'),
    path: 'base/src/profile/edit-personal-information/EditEmailScreen',
  },
  VerificationCode: { screen: profileScreen('VerificationCodeScreen'), path: 'base/profile/manage-verification-code' },
  UnlinkSocialAccounts: {
    screen: profileScreen('UnlinkSocialAccountsScreen'),
    path: 'base/src/profile/edit-personal-information/UnlinkSocialAccountsScreen',
  },
  LinkAssociateAccount: {
    screen: profileScreen('LinkAssociateAccountScreen'),
    path: 'base/profile/edit-personal-info/link-associate',
  },
  AssociateAccountStatus: {
    screen: profileScreen('AssociateAccountStatusScreen'),
    path: 'base/src/profile/associates/AssociateAccountStatusScreen',
  },
  LinkRewardsCard: {
    screen: profileScreen('LinkRewardsCardScreen'),
    path: 'base/src/pay/reward-card/LinkRewardsCardScreen',
  },
  TransactionHistoryLanding: {
    screen: profileScreen('TransactionHistoryLandingScreen'),
    path: 'base/src/profile/transaction-history/TransactionHistoryLandingScreen',
  },
} satisfies AppRoutes;
