/*
 * Maps route names and paths to the gift card screens. Two nested stacks, one for adding a card
 * and one for a card's details, sit inside `giftCardsRoutes`, which also lists single screens for
 * flows that open them directly. Several names share one screen, which tells its callers apart by
 * route params such as `from`.
 */
import { StackScreen } from '#/common/faces/StackScreen';
import { later } from '#/foundation/later';
import { noHeader } from '#/router/options';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';

/**
 * The screens come from one module that is imported on demand, and each is picked by the name of
 * its export. A renamed export must be renamed here too.
 */
const giftCardScreen = later(() => import('./screens'));

const ADD = 'base/giftcards/add-gift-card';
const DETAIL = 'base/pay/giftcards/giftcard-detail';

/**
 * Used both inside the stack for adding cards and at the top level, with the same path.
 */
const addNewGiftCard = { screen: giftCardScreen('AddNewGiftCardScreen'), path: `${ADD}/add-new-gift-card` };
const purchase = giftCardScreen('AddVirtualGiftCardScreen');
const payment = giftCardScreen('SelectPaymentScreen');

/**
 * The two checkout entries have no path of their own and repeat screens that are listed above them
 * with one.
 */
const addGiftCardsRouter = stackRouter({
  AddGiftCard: { screen: giftCardScreen('AddGiftCardScreen'), path: ADD },
  AddVirtualGiftCard: { screen: purchase, path: `${ADD}/add-virtual-gift-card` },
  SelectPayment: { screen: payment, path: `${ADD}/add-virtual-gift-card/select-payment` },
  AddNewGiftCard: addNewGiftCard,
  AddVirtualCheckoutGiftCard: { screen: purchase },
  SelectCheckoutPayment: { screen: payment },
} satisfies AppRoutes);

/**
 * `ReloadGiftCardScreen` navigates to 'ReloadGiftCardPaymentMethod' by name. It is registered here
 * and, as `ReloadGiftCardAtCheckout`, at the top level, so that target is listed in both places.
 */
const giftCardDetailRouter = stackRouter({
  GiftCardDetail: { screen: giftCardScreen('GiftCardDetailsScreen'), path: DETAIL },
  GiftCardTransaction: {
    screen: giftCardScreen('GiftCardTransactionsScreen'),
    path: `${DETAIL}/gift-card-transaction`,
  },
  ReloadAlert: { screen: giftCardScreen('ReloadAlertScreen'), path: `${DETAIL}/reload-alert` },
  AutoReload: { screen: giftCardScreen('AutoReloadScreen'), path: `${DETAIL}/auto-reload` },
  ReloadPaymentMethod: { screen: payment, path: `${DETAIL}/auto-reload/reload-payment-method` },
  ReloadGiftCardPaymentMethod: { screen: payment, path: `${DETAIL}/reload-giftcard/reload-giftcard-method` },
  ReloadGiftCard: { screen: giftCardScreen('ReloadGiftCardScreen'), path: `${DETAIL}/reload-giftcard/` },
} satisfies AppRoutes);

/** Checkout and the pump open the screens of a flow one by one, above their own. */
export const giftCardsRoutes = {
  AddGiftCard: { screen: () => StackScreen, router: addGiftCardsRouter, path: 'base/giftcards', options: noHeader },
  AddNewGiftCard: addNewGiftCard,
  ManageCards: { screen: giftCardScreen('ManageGiftCardsScreen'), path: 'base/giftcards/manage-gift-cards' },
  GiftCardDetail: { screen: () => StackScreen, router: giftCardDetailRouter, path: DETAIL, options: noHeader },
  ReloadGiftCardPaymentMethod: { screen: payment },
  AddNewCheckoutGiftCard: { screen: giftCardScreen('AddGiftCardScreen') },
  AddVirtualCheckoutGiftCard: { screen: purchase },
  ReloadGiftCardAtCheckout: { screen: giftCardScreen('ReloadGiftCardScreen') },
  SelectCheckoutPayment: { screen: payment },
} satisfies AppRoutes;
