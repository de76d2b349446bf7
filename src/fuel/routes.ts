import { comingRoute } from '#/common/faces/ComingScreen';
import { fuelHeader } from '#/common/headers/tabHeaders';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';

/** The Fuel tab. */
export const fuelRouter = stackRouter({
  FuelLanding: { ...comingRoute(), options: fuelHeader },
} satisfies AppRoutes);

export const fuelRoutes = {
  FuelStoresList: comingRoute('base/fuel-stores'),
  FuelPumpNumberEntry: comingRoute('base/fuel'),
  FuelRewardsPayment: comingRoute('base/fuel/checkout'),
  FuelChangePaymentMethod: comingRoute('base/fuel/checkout'),
  FuelPumpActivatedSuccess: comingRoute('base/fuel/checkout'),
  FuelHowItWorks: comingRoute(),
  FuelTransactions: comingRoute('base/fuel-receipt/fuel'),
  ViewFuelTransactionDetail: comingRoute('base/fuel-transaction-detail'),
} satisfies AppRoutes;
