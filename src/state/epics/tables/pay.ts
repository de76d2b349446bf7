/*
 * Binds the epics for payment cards, default payment, checkout details and reward cards to their
 * services. The card services and card epics come in as whole namespaces, cards and cardEpics,
 * which keeps their similar names apart: the first talks of requests, the second of the epics that
 * make them.
 */
import { wallets } from '../../../platform/wallets';
import { getCheckoutDetails, setPinCardToFront } from '../../services/checkoutDetails';
import * as cards from '../../services/creditCard';
import { addDefaultPayment, getPaymentMethod } from '../../services/paymentMethod';
import { generateGoogleWalletPass, getGoogleWalletPass, linkRewardCard } from '../../services/rewardCard';
import { createGetCheckoutDetailsEpic, createPinnedCardToFrontEpic } from '../checkoutDetails';
import * as cardEpics from '../creditCard';
import type { EpicTable } from '../epicOrder';
import {
  createAddDefaultPaymentEpic,
  createAddDefaultPaymentMethodEpic,
  createEditDefaultPaymentMethodEpic,
} from '../paymentMethod';
import {
  createGenerateGoogleWalletPassEpic,
  createGetGoogleWalletPassEpic,
  createLinkedRewardsCardEpic,
} from '../rewardCard';

/**
 * Some services serve two epics: removeInAppCreditCardById is behind both the in-app and the fuel
 * removal, and addDefaultPayment behind both ways of adding a default payment. A change to either
 * must suit both users. addWalletPassJWT is read off the wallet when this module loads and passed
 * as a bare function, so it must work without its object as "this", and replacing it on the wallet
 * later has no effect here.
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
