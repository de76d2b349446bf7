/*
 * Trims the fuel answers by naming fields to leave out; a dotted path reaches into the records
 * under fuelStores.
 */
import type { FrugalAnswers } from './answers';

const STORE = ['fuelStores.locationDescription', 'fuelStores.address.crossRoadsText'];

export const fuelAnswers: FrugalAnswers = {
  'GET /v6/fuel/home': STORE,
  'GET /v6/fuel/locations': STORE,
  'POST /paymentgateway/pg/v6/fuel/transactions/payment/authorize': ['transactionId'],
  'GET /v6/fuel/transactions/:id/detail': ['transactionId', 'orderId'],
};
