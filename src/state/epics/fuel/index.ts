/*
 * Joins the fuel epics with the functions they call, and hands them on as one table. The epics
 * take position, requests and wallet as parameters, so this is where the real ones are chosen, and
 * tests can pass their own.
 */
import { wallets } from '#/platform/wallets';
import type { EpicTable } from '#/state/epics/epicOrder';
import { getCurrentPosition } from '#/state/services/app/location';
import * as services from '#/state/services/fuel/fuel';
import { getFuelTransactionDetails, getFuelTransactions } from '#/state/services/fuel/fuelTransaction';
import { takeOpenPump } from '#/state/services/fuel/openPump';
import { createAuthorizeFuelPaymentEpic } from './authorization';
import * as epics from './fuel';
import { createLoadFuelTransactionDetailsEpic, createLoadFuelTransactionEpic } from './fuelTransaction';
import { endLeftPumpEpic } from './leftPump';
import { createTellOpenPumpEpic } from './openPump';
import { createVerifyUserLocationWithStoreEpic } from './verifyStore';

/**
 * `satisfies` checks the table against EpicTable but keeps its exact keys in the inferred type.
 * The factories run once, when this module is loaded. endLeftPumpEpic needs no service and goes in
 * as it is, without a call.
 */
export const fuelEpics = {
  createGetFuelStoresEpic: epics.createGetFuelStoresEpic(getCurrentPosition, services.getFuelStores),
  createVerifyUserLocationWithStoreEpic: createVerifyUserLocationWithStoreEpic(getCurrentPosition),
  createSetSelectedFuelStoreEpic: epics.createSetSelectedFuelStoreEpic(getCurrentPosition),
  createGetFuelPaymentMethodsEpic: epics.createGetFuelPaymentMethodsEpic(services.getFuelPaymentMethods),
  createAuthorizeFuelPaymentEpic: createAuthorizeFuelPaymentEpic(
    getCurrentPosition,
    services.authorizeFuelPayment,
    services.getFuelPaymentMethods,
    wallets.applePay,
  ),
  createLoadFuelHomeDataEpic: epics.createLoadFuelHomeDataEpic(getCurrentPosition, services.loadFuelHomeData),
  createLoadFuelTransactionEpic: createLoadFuelTransactionEpic(getFuelTransactions),
  createLoadFuelTransactionDetailsEpic: createLoadFuelTransactionDetailsEpic(getFuelTransactionDetails),
  ownEndLeftPumpEpic: endLeftPumpEpic,
  ownTellOpenPumpEpic: createTellOpenPumpEpic(takeOpenPump),
} satisfies EpicTable;
