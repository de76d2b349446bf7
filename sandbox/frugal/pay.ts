/*
 * Cuts down the answers about gift cards, ways to pay and credit cards. Lists leave fields out,
 * CARD keeps a single one, and the texts stand in for whole records. Some keys are put together
 * from a shared path and must still come out exactly as method, space and route pattern, or the
 * lookup misses them.
 */
import type { FrugalAnswers } from './answers';

const PAYMENT = '/paymentgateway/pg/v6/customer/payment';
const RULE = '/paymentgateway/pg/v6/customer/giftcard/reload/rule';

/**
 * Shared by the PIN balance and virtual card routes, which answer with the card's id and nothing
 * else.
 */
const CARD = { only: ['giftCardID'] };

/**
 * A path such as paymentMethods.giftCard.imageUrl is used up a step at a time: into
 * paymentMethods, into giftCard, and there imageUrl goes.
 */
export const payAnswers: FrugalAnswers = {
  // Gift cards
  'GET /v6/customer/giftcards': ['giftCards.customThreshold', 'giftCards.imageUrl', 'giftCards.sortOrder'],
  'GET /v6/customer/giftcard/transactions': ['currentPage'],
  'PUT /v6/customer/giftcard': '{}',
  'DELETE /v6/customer/giftcard': '',
  'PUT /v6/customer/giftcard/setasprimary': 'OK',
  'PUT /v6/customer/giftcard/:id/pinnedToFront': '',
  'POST /v6/customer/giftcard/balance/pin': CARD,
  'POST /v6/customer/giftcard/link': '',
  'POST /v6/customer/giftcard/virtual': CARD,
  'POST /v6/customer/giftcards/alert': 'Saved',
  'POST /paymentgateway/pg/v6/customer/giftcard/get/reload/rule': [
    'reloadRule.fdcReloadRuleID',
    'reloadRule.creditCardDesc',
    'reloadRule.creditCardNumber',
  ],
  [`POST ${RULE}`]: 'OK',
  [`PUT ${RULE}`]: '',
  // Ways to pay
  'GET /v6/application/checkout/home': [
    'pendingOrdersCount',
    'autoReloadProperties.maxVirtualGiftCards',
    'autoReloadProperties.loadAmountMin',
    'autoReloadProperties.loadAmountMax',
    'autoReloadProperties.thresholdMin',
    'autoReloadProperties.thresholdMax',
  ],
  'GET /v6/application/customer/paymentMethod': [
    'paymentMethods.giftCard.imageUrl',
    'paymentMethods.giftCard.fdcGiftCardId',
  ],
  'POST /v6/application/customer/defaultPayment': '',
  'POST /v6/customer/rewardscard': 'OK',
  // Credit cards
  [`GET ${PAYMENT}/creditcards`]: ['addCreditCard'],
  [`POST ${PAYMENT}/creditcard`]: '{}',
  [`PUT ${PAYMENT}/creditcard`]: '{}',
  [`POST ${PAYMENT}/creditcard/remove`]: '',
  [`POST ${PAYMENT}/provision/creditcard/remove`]: 'OK',
};
