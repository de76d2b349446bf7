import { BackButton } from '#/common/buttons/BackButton';
import { type ListedLink, MenuLinkList } from '#/common/buttons/MenuLinkList';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import type { ScreenProps } from '#/router/types';

const links: readonly ListedLink[] = [
  {
    title: 'Rewards Transactions',
    testID: 'rewards_transactions',
    opens: 'RewardsTransactions',
    params: { showBackButton: true },
  },
  { title: 'Fuel Transactions', testID: 'fuel_transactions', opens: 'FuelTransactions' },
  { title: 'Mobile Orders', testID: 'mobile_orders', opens: 'RecentOrders' },
];

export const TransactionHistoryLandingScreen = ({ navigation }: ScreenProps) => (
  <MenuLinkList navigation={navigation} links={links} />
);

TransactionHistoryLandingScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Transaction History</ToolbarTitle>,
  headerLeft: <BackButton />,
};
