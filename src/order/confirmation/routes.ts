/*
 * Maps the routes that follow a placed order to their screens, two of which can also be reached by
 * a path.
 */
import { later } from '#/foundation/later';
import { noHeader } from '#/router/options';
import type { AppRoutes } from '#/router/types';

/**
 * All three screens come from one module, imported on demand; the text given picks its export.
 */
const confirmationScreen = later(() => import('./screens'));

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
