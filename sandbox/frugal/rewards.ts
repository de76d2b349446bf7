/*
 * Trims the reward answers and gives the changes to offers fixed texts.
 */
import type { FrugalAnswers } from './answers';

/**
 * Both kinds of offer lose these fields: description becomes bonusOffers.description and
 * rewardStoreOffers.offer.description, as a store offer has them one level deeper. The seven names
 * give fourteen paths.
 */
const OFFER = [
  'description',
  'disclaimer',
  'imageUrl',
  'isAvailableOffline',
  'offerStartDate',
  'offerTerms',
  'thumbnailUrl',
];

export const rewardsAnswers: FrugalAnswers = {
  'GET /v6/customer/rewards': [
    'availablePoints',
    'firstExpiringBonusOfferEndDate',
    'rewardStoreOffers.pointsCategoryImage',
    ...OFFER.flatMap(name => [`bonusOffers.${name}`, `rewardStoreOffers.offer.${name}`]),
  ],
  'PUT /v6/customer/offer/activate': '',
  'POST /v6/customer/rewards/extra/activate': '{}',
  'POST /v6/customerAccount/loyalty/offer/select': 'OK',
  'POST /v6/customerAccount/loyalty/offer/deselect': '',
  'GET /v6/customerAccount/loyalty/transactions': ['currentPage'],
  'GET /v6/customerAccount/loyalty/transaction': ['transactionPurchaseID'],
  'PUT /v6/customer/rewards/tobacco/redeem': 'OK',
};
