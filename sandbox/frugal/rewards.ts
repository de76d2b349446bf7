import type { FrugalAnswers } from './answers';

export const rewardsAnswers: FrugalAnswers = {
  'GET /v6/customer/rewards': ['firstExpiringBonusOfferEndDate', 'rewardStoreOffers.pointsCategoryImage'],
  'PUT /v6/customer/offer/activate': '',
  'POST /v6/customer/rewards/extra/activate': '{}',
  'POST /v6/customerAccount/loyalty/offer/select': 'OK',
  'POST /v6/customerAccount/loyalty/offer/deselect': '',
  'GET /v6/customerAccount/loyalty/transactions': ['currentPage'],
  'GET /v6/customerAccount/loyalty/transaction': ['transactionPurchaseID'],
  'PUT /v6/customer/rewards/tobacco/redeem': 'OK',
};
