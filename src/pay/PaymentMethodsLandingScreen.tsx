/*
 * Draws a short menu that leads on to the screens where payment methods are managed. The links are
 * fixed data, handed to the list together with the navigation object.
 */
import { BackButton } from '#/common/buttons/BackButton';
import { type ListedLink, MenuLinkList } from '#/common/buttons/MenuLinkList';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import type { ScreenOptions, ScreenProps } from '#/router/types';

const links: readonly ListedLink[] = [
  { title: 'Manage Credit Cards', testID: 'manage_credit_cards_bttn', opens: 'ManageCreditCards' },
  {
    title: 'Manage Gift Cards',
    testID: 'manage_gift_cards_bttn',
    opens: 'ManageCards',
    params: { from: 'PaymentMethod' },
  },
  { title: 'Edit Default Payment', testID: 'edit_default_cards_bttn', opens: 'EditDefaultPaymentMethod' },
];

export const PaymentMethodsLandingScreen = ({ navigation }: ScreenProps) => (
  <MenuLinkList navigation={navigation} links={links} />
);

// Whoever opens the screen can pass its own `backHandler` as a param; without one the button
// simply goes back.
PaymentMethodsLandingScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerTitle: <ToolbarTitle>Payment Methods</ToolbarTitle>,
  headerLeft: <BackButton onPress={navigation.getParam('backHandler', () => navigation.goBack())} />,
});
