/*
 * Builds the table of payment epics by handing each factory the service function that does its
 * work. The functions are passed in from here rather than called here, so a test can run the same
 * epic on a canned reply. The pass epic gets two of them, one for the gateway and one for the
 * phone's wallet.
 */
import { wallets } from '#/platform/wallets';
import type { EpicTable } from '#/state/epics/epicOrder';
import { getCheckoutDetails, setPinCardToFront } from '#/state/services/pay/checkoutDetails';
import * as cards from '#/state/services/pay/creditCard';
import { addDefaultPayment, getPaymentMethod } from '#/state/services/pay/paymentMethod';
import { generateGoogleWalletPass, getGoogleWalletPass, linkRewardCard } from '#/state/services/pay/rewardCard';
import { createGetCheckoutDetailsEpic, createPinnedCardToFrontEpic } from './checkoutDetails';
import * as cardEpics from './creditCard';
import {
  createAddDefaultPaymentEpic,
  createAddDefaultPaymentMethodEpic,
  createEditDefaultPaymentMethodEpic,
} from './paymentMethod';
import {
  createGenerateGoogleWalletPassEpic,
  createGetGoogleWalletPassEpic,
  createLinkedRewardsCardEpic,
} from './rewardCard';

/**
 * Two epics share addDefaultPayment and two share removeInAppCreditCardById, so a change to either
 * function reaches both of its users. The wallet's addWalletPassJWT goes over as a bare function,
 * read once when this module loads: replacing it on the wallets object later has no effect here.
 * The satisfies check holds the table to EpicTable and still keeps its exact keys in the type.
 */
export const payEpics = {
  createGetCreditCardsEpic: cardEpics.createGetCreditCardsEpic(cards.getCreditCards),
  createGetSupportedInAppCreditCardsEpic: cardEpics.createGetSupportedInAppCreditCardsEpic(
    cards.getSupportedInAppCreditCards,
  ),
  createGetInAppCreditCardsEpic: cardEpics.createGetInAppCreditCardsEpic(cards.getInAppCreditCards),
  createAddInAppCreditCardEpic: cardEpics.createAddInAppCreditCardEpic(cards.addInAppCreditCard),
  createGetCheckoutDetailsEpic: createGetCheckoutDetailsEpic(getCheckoutDetails),
  createPinnedCardToFrontEpic: createPinnedCardToFrontEpic(setPinCardToFront),
  createAddDefaultPaymentEpic: createAddDefaultPaymentEpic(addDefaultPayment),
  createAddCreditCardEpic: cardEpics.createAddCreditCardEpic(cards.addCreditCard),
  createRemoveCreditCardByIdEpic: cardEpics.createRemoveCreditCardByIdEpic(cards.removeCreditCardById),
  createRemoveInAppCreditCardByIdEpic: cardEpics.createRemoveInAppCreditCardByIdEpic(cards.removeInAppCreditCardById),
  createRemoveFuelInAppCreditCardByIdEpic: cardEpics.createRemoveFuelInAppCreditCardByIdEpic(
    cards.removeInAppCreditCardById,
  ),
  createEditCreditCardEpic: cardEpics.createEditCreditCardEpic(cards.editCreditCard),
  createEditDefaultPaymentMethodEpic: createEditDefaultPaymentMethodEpic(getPaymentMethod),
  createAddDefaultPaymentMethodEpic: createAddDefaultPaymentMethodEpic(addDefaultPayment),
  createLinkedRewardsCardEpic: createLinkedRewardsCardEpic(linkRewardCard),
  createGenerateGoogleWalletPassEpic: createGenerateGoogleWalletPassEpic(
    generateGoogleWalletPass,
    wallets.googleWallet.addWalletPassJWT,
  ),
  createGetGoogleWalletPassEpic: createGetGoogleWalletPassEpic(getGoogleWalletPass),
} satisfies EpicTable;
