import { later } from '../foundation/later';
import type { AppRoutes } from '../router/types';

const payScreen = later(() => import('./screens'));

export const payRoutes = {
  PaymentMethodsLanding: {
    screen: payScreen('PaymentMethodsLandingScreen'),
    path: 'base/src/pay/payment-method/PaymentMethodsLandingScreen',
  },
} satisfies AppRoutes;
