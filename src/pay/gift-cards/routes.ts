import { comingRoute } from '#/common/faces/ComingScreen';
import type { AppRoutes } from '#/router/types';

export const giftCardsRoutes = {
  AddGiftCard: comingRoute('base/giftcards'),
  AddNewGiftCard: comingRoute('base/giftcards/add-gift-card/add-new-gift-card'),
  ManageCards: comingRoute('base/giftcards/manage-gift-cards'),
  GiftCardDetail: comingRoute('base/pay/giftcards/giftcard-detail'),
  ReloadGiftCardPaymentMethod: comingRoute(),
  AddNewCheckoutGiftCard: comingRoute(),
  AddVirtualCheckoutGiftCard: comingRoute(),
  ReloadGiftCardAtCheckout: comingRoute(),
  SelectCheckoutPayment: comingRoute(),
} satisfies AppRoutes;
