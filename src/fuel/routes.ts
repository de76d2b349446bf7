/*
 * Maps the names of the fuel screens to their components, and most of them to a path. The tab has
 * its own stack with the landing screen; the others are a plain table.
 */
import { fuelHeader } from '#/common/headers/tabHeaders';
import { later } from '#/foundation/later';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';

/**
 * The import runs through a function, so the screens' module isn't loaded merely by reading these
 * tables.
 */
const fuelScreen = later(() => import('./screens'));

/** The Fuel tab. */
export const fuelRouter = stackRouter({
  FuelLanding: { screen: fuelScreen('FuelLandingScreen'), options: fuelHeader },
} satisfies AppRoutes);

/**
 * Three screens share the checkout path, so a path alone doesn't tell them apart; the names do.
 */
export const fuelRoutes = {
  FuelStoresList: { screen: fuelScreen('FuelStoresListScreen'), path: 'base/fuel-stores' },
  FuelPumpNumberEntry: { screen: fuelScreen('FuelPumpNumberEntryScreen'), path: 'base/fuel' },
  FuelRewardsPayment: { screen: fuelScreen('FuelRewardsPaymentScreen'), path: 'base/fuel/checkout' },
  FuelChangePaymentMethod: { screen: fuelScreen('FuelChangePaymentMethodScreen'), path: 'base/fuel/checkout' },
  FuelPumpActivatedSuccess: { screen: fuelScreen('FuelPumpActivatedSuccessScreen'), path: 'base/fuel/checkout' },
  FuelHowItWorks: { screen: fuelScreen('FuelHowItWorksScreen') },
  FuelTransactions: { screen: fuelScreen('FuelTransactionsScreen'), path: 'base/fuel-receipt/fuel' },
  ViewFuelTransactionDetail: {
    screen: fuelScreen('ViewFuelTransactionDetailScreen'),
    path: 'base/fuel-transaction-detail',
  },
} satisfies AppRoutes;
