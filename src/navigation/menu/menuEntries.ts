import { isDevBundle, isOrderRefundPreferenceEnabled, type PreferenceList } from '#/foundation/commonUtils';
import { ProfileInfoFlow } from '#/state/actions/account/customerAccount';
import type { Links } from '#/state/reducers/session/sessionState';
import { invalidatePushToken } from './invalidatePushToken';
import type { MenuActions } from './menuActions';
import { menuPages } from './menuPages';
import { hamburgerMenuAnalytics, profileAnalytic, type Setting, settingAnalytics } from './menuTracks';

type Menu = MenuActions & { links: Links; preferences: PreferenceList };
type Press = (menu: Menu) => void;

type MenuEntry = {
  title: string;
  testID: string;
  press: Press;
  /** Entries that can come and go. */
  isShown?: (menu: Pick<Menu, 'preferences'>) => boolean;
  /** Faint for somebody who isn't signed in. */
  isForCustomers?: boolean;
};

/** An entry that analytics hear of by its title and, where it has one, by the name of its setting. */
const entry = (title: string, testID: string, press: Press, setting?: Setting): MenuEntry => ({
  title,
  testID,
  press(menu) {
    hamburgerMenuAnalytics(title);
    if (setting) settingAnalytics(setting);
    press(menu);
  },
});

const developerTool = (title: string, testID: string, press: Press): MenuEntry => ({
  title,
  testID,
  press,
  isShown: isDevBundle,
  isForCustomers: true,
});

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
  entry(
    'Payment Methods',
    'payment_methods_bttn',
    ({ goToPaymentMethodsLanding }) => goToPaymentMethodsLanding(),
    'payment_methods_landing',
  ),
  {
    // The quotation mark is part of the id that test suites know.
    ...entry('Transaction History', 'transaction_history"_bttn', ({ goToTransactionHistoryLanding }) =>
      goToTransactionHistoryLanding(),
    ),
    isForCustomers: true,
  },
  entry('Preferences & Settings', 'preferences_and_settings_bttn', ({ getCustomerAccountInfo }) => {
    profileAnalytic('edit_communication_preferences');
    getCustomerAccountInfo(ProfileInfoFlow.EDIT_PREFERENCE);
  }),
  {
    ...entry('Link Rewards Card', 'link_rewards_card_bttn', ({ goToLinkRewardsCard }) => goToLinkRewardsCard()),
    isShown: ({ preferences }) => isOrderRefundPreferenceEnabled(preferences),
  },
];

const help: readonly MenuEntry[] = [
  entry(
    'Delivery Order Support',
    'delivery_order_support_bttn',
    ({ goToDeliveryOrderSupport }) => goToDeliveryOrderSupport(),
    'delivery_order_support',
  ),
  entry(
    'Find a Store',
    'find_store_bttn',
    ({ setFromOrderFlow, goToFindStore }) => {
      setFromOrderFlow();
      goToFindStore();
    },
    'find_store',
  ),
  entry('Give Feedback', 'give_feedback_bttn', ({ goToUrl, links }) => goToUrl(menuPages.feedback(links)), 'feedback'),
  entry('Nutrition', 'nutrition_bttn', ({ goToUrl, links }) => goToUrl(menuPages.nutrition(links)), 'nutrition'),
  entry('FAQs', 'faqs_bttn', ({ goToUrl, links }) => goToUrl(menuPages.faqs(links)), 'FAQs'),
];

const developerTools: readonly MenuEntry[] = [
  developerTool('GeoFence', 'GeoFence_bttn', ({ goToFences }) => goToFences()),
  developerTool('Invalidate Push Token', 'InvalidatePushToken_bttn', invalidatePushToken),
  developerTool('Live Activity', 'Activity_bttn', ({ goToLiveActivities }) => goToLiveActivities()),
];

export const menuSections = [
  { title: 'Account', entries: account },
  { title: 'Help & Feedback', entries: [...help, ...developerTools] },
] as const;
