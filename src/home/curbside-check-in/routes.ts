/*
 * Registers the check-in as one route with a nested stack of its screens. They are picked by name
 * from the './screens' module, which is imported through later, so each string has to match an
 * export there.
 */
import { later } from '#/foundation/later';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';

const checkInScreen = later(() => import('./screens'));

/** Its header, which all steps share, is the caller's. */
export const checkInRoute = {
  screen: checkInScreen('CurbsideCheckInScreen'),
  path: 'base/curbside-check-in',
  router: stackRouter({
    CurbsideCheckInOrder: { screen: checkInScreen('CheckInOrderScreen') },
    CurbsideCheckInArrive: { screen: checkInScreen('CheckInArriveScreen') },
    CurbsideCheckInPickUp: { screen: checkInScreen('CheckInPickUpScreen') },
    Trivia: { screen: checkInScreen('TriviaScreen') },
  } satisfies AppRoutes),
};
