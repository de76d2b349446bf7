import { MODAL_DISPLAY_MODE, OfferSubType, PaymentType } from '../foundation/constants';
import type { AppAction } from '../state/actions';
import { type ModalConfig, type ModalProps, openModalAction } from '../state/actions/modal';

export type OpenSample = { name: string; open: AppAction };

const nothing = () => {};

const offer = {
  offerId: '1',
  offerSubType: OfferSubType.UNSPECIFIED,
  description: 'Any size hot coffee on us.',
  disclaimer: 'Valid once, at participating stores, while supplies last.',
};

/** What each dialog is opened with here: records of their real shape. */
const dialogs: Readonly<Record<string, [ModalProps?, ModalConfig?]>> = {
  AGE_VERIFIED_MODAL: [],
  CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL: [{ continueAction: nothing, payNowAction: nothing }],
  CONFIRMATION_MODAL: [
    { title: 'Are you sure?', content: 'To sign in another way, tap OK.', showImage: 'IMAGE_STORE' },
  ],
  CURBSIDE_INSTRUCTIONS_MODAL: [],
  CVV_MODAL: [],
  DEFAULT_PAYMENT_MODAL: [{ paymentType: PaymentType.GIFT_CARD }],
  ERROR_MODAL: [{ errorCode: 'ME0000' }],
  EXAMPLE_MODAL: [{}, { hasDismissButton: true }],
  FAVORITE_MODAL: [
    {
      title: 'Remove Favorite',
      content: 'Are you sure?',
      isFavoriteIcon: true,
      displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
    },
  ],
  FUEL_REWARD_INAPPLICABLE_MODAL: [],
  LOADING_MODAL: [],
  OFFER_DISCLAIMER_MODAL: [{ disclaimer: offer.disclaimer }],
  ORDER_BAG_FEE_MODAL: [
    {
      params: {
        deliveryFee: '3.99',
        deliveryFeeDescription: 'Goes to the driver’s company.',
        tax: '0.84',
        orderCharge: [
          { orderChargeTitle: 'Bag Fee', orderChargeValue: 0.1, orderChargeDescription: 'Asked by the city.' },
        ],
      },
    },
  ],
  REWARDS_LOADING_MODAL: [{ content: 'Adding Your Reward' }],
  REWARDS_OFFLINE_DISCLAIMER_MODAL: [{ content: 'When offline you can only activate the same offer once.' }],
  REWARD_INAPPLICABLE_MODAL: [],
  REWARD_OFFER_DETAILS_INFORMATION_MODAL: [{ redeemedOffer: offer }],
  SAVE_WARNING_MODAL: [
    {
      title: 'Save changes?',
      content: 'You have changes that are not saved. Would you like to save them now?',
      displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
    },
  ],
  SUCCESS_MODAL: [{ content: 'Your gift card has been added.' }],
  WHATS_NEW_MODAL: [],
};

export const dialogSamples: readonly OpenSample[] = Object.entries(dialogs).map(([name, [props, config]]) => ({
  name,
  open: openModalAction(name, props, config),
}));

export const sheetSamples: readonly OpenSample[] = [];
