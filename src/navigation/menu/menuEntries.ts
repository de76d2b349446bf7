import { isDevBundle, isOrderRefundPreferenceEnabled, type PreferenceList } from '../../foundation/commonUtils';
import { ProfileInfoFlow } from '../../state/actions/customerAccount';
import type { Links } from '../../state/reducers/sessionState';
import { invalidatePushToken } from './invalidatePushToken';
import type { MenuActions } from './menuActions';
import { menuPages } from './menuPages';
import { hamburgerMenuAnalytics, profileAnalytic, settingAnalytics } from './menuTracks';

type Menu = MenuActions & { links: Links; preferences: PreferenceList };

export type MenuEntry = {
  title: string;
  testID: string;
  press: (menu: Menu) => void;
  /** Entries that can come and go. */
  isShown?: (menu: Pick<Menu, 'preferences'>) => boolean;
  /** Faint for somebody who isn't signed in. */
  isForCustomers?: boolean;
};

export type MenuSection = { title: string; entries: readonly MenuEntry[] };

const account: readonly MenuEntry[] = [
  {
    title: 'Personal Info',
    testID: 'personal_info_bttn',
    isForCustomers: true,
    press({ getCustomerAccountInfo }) {
      settingAnalytics('view_profile');
      hamburgerMenuAnalytics('Personal Info');
      getCustomerAccountInfo(ProfileInfoFlow.EDIT_PROFILE);
    },
  },
  {
    title: 'Payment Methods',
    testID: 'payment_methods_bttn',
    press({ goToPaymentMethodsLanding }) {
      hamburgerMenuAnalytics('Payment Methods');
      settingAnalytics('payment_methods_landing');
      goToPaymentMethodsLanding();
    },
  },
  {
    title: 'Transaction History',
    // The quotation mark is part of the id that test suites know.
    testID: 'transaction_history"_bttn',
    isForCustomers: true,
    press({ goToTransactionHistoryLanding }) {
      hamburgerMenuAnalytics('Transaction History');
      goToTransactionHistoryLanding();
    },
  },
  {
    title: 'Preferences & Settings',
    testID: 'preferences_and_settings_bttn',
    press({ getCustomerAccountInfo }) {
      hamburgerMenuAnalytics('Preferences & Settings');
      profileAnalytic('edit_communication_preferences');
      getCustomerAccountInfo(ProfileInfoFlow.EDIT_PREFERENCE);
    },
  },
  {
    title: 'Link Rewards Card',
    testID: 'link_rewards_card_bttn',
    isShown: ({ preferences }) => isOrderRefundPreferenceEnabled(preferences),
    press({ goToLinkRewardsCard }) {
      hamburgerMenuAnalytics('Link Rewards Card');
      goToLinkRewardsCard();
    },
  },
];

const help: readonly MenuEntry[] = [
  {
    title: 'Delivery Order Support',
    testID: 'delivery_order_support_bttn',
    press({ goToDeliveryOrderSupport }) {
      hamburgerMenuAnalytics('Delivery Order Support');
      settingAnalytics('delivery_order_support');
      goToDeliveryOrderSupport();
    },
  },
  {
    title: 'Find a Store',
    testID: 'find_store_bttn',
    press({ setFromOrderFlow, goToFindStore }) {
      hamburgerMenuAnalytics('Find a Store');
      settingAnalytics('find_store');
      setFromOrderFlow();
      goToFindStore();
    },
  },
  {
    title: 'Give Feedback',
    testID: 'give_feedback_bttn',
    press({ goToUrl, links }) {
      hamburgerMenuAnalytics('Give Feedback');
      settingAnalytics('feedback');
      goToUrl(menuPages.feedback(links));
    },
  },
  {
    title: 'Nutrition',
    testID: 'nutrition_bttn',
    press({ goToUrl, links }) {
      hamburgerMenuAnalytics('Nutrition');
      settingAnalytics('nutrition');
      goToUrl(menuPages.nutrition(links));
    },
  },
  {
    title: 'FAQs',
    testID: 'faqs_bttn',
    press({ goToUrl, links }) {
      hamburgerMenuAnalytics('FAQs');
      settingAnalytics('FAQs');
      goToUrl(menuPages.faqs(links));
    },
  },
];

const developerTools: readonly MenuEntry[] = [
  {
    title: 'GeoFence',
    testID: 'GeoFence_bttn',
    isShown: isDevBundle,
    isForCustomers: true,
    press: ({ goToFences }) => goToFences(),
  },
  {
    title: 'Invalidate Push Token',
    testID: 'InvalidatePushToken_bttn',
    isShown: isDevBundle,
    isForCustomers: true,
    press: invalidatePushToken,
  },
  {
    title: 'Live Activity',
    testID: 'Activity_bttn',
    isShown: isDevBundle,
    isForCustomers: true,
    press: ({ goToLiveActivities }) => goToLiveActivities(),
  },
];

export const menuSections: readonly MenuSection[] = [
  { title: 'Account', entries: account },
  { title: 'Help & Feedback', entries: [...help, ...developerTools] },
];
