import { later } from '../../foundation/later';
import type { AppRoutes } from '../../router/types';

const confirmationScreen = later(() => import('./screens'));
const noHeader = { header: null } as const;

/** What follows a placed order. */
export const confirmationRoutes = {
  HomeProcessOrder: {
    screen: confirmationScreen('ProcessOrderScreen'),
    path: 'base/curbside-check-in',
    options: noHeader,
  },
  OrderNextStep: { screen: confirmationScreen('OrderNextStepScreen'), options: noHeader },
  OrderSuccessfulSubmission: {
    screen: confirmationScreen('OrderSuccessfulSubmissionScreen'),
    path: 'base/order-confirmation',
  },
} satisfies AppRoutes;
