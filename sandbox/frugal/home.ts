/*
 * Shortens the answers about the home screen, menu favorites, survey, ads and the phone's own
 * calls. Of the application preferences only one field is kept, with all it holds; the customer's
 * home instead loses the fields listed.
 */
import type { FrugalAnswers } from './answers';

export const homeAnswers: FrugalAnswers = {
  'GET /v6/application/preferences': { only: ['preferences'] },
  'GET /v6/application/customer/home': [
    'adSpotImage',
    'digitalCustomerId',
    'rewardCardImageUrl',
    'orders.store.timeZone',
    'orders.store.displayStoreNumber',
  ],
  'POST /v6/favorites/menu': 'Saved',
  'PUT /v6/favorites/menu': '',
  'DELETE /v6/favorites/:favoriteId/menu': '',
  'POST /v6/survey/:formId/track': '',
  'GET /v6/rmn/ads/report/click/:adId': '',
  'POST /v6/rmn/ads/report/impression/:adId': '',
  // The phone itself
  'PUT /v6/device': 'OK',
  'POST /v6/logout': '',
  'POST /v6/iterable/register': 'OK',
  'POST /v6/iterable/event/trackPushOpen': '',
  'POST /v6/live-activity/register': '',
};
