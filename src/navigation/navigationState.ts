import type { Middleware } from 'redux';
import { createListeners } from '#/platform/listeners';
import type { NavigationState } from '#/router/types';
import { baseRouter } from './routes';

/** Every flow at its start; the app shows the loading flow. */
export const initialState = baseRouter.open();

const listeners = createListeners<[NavigationState]>();

/** Lets the navigators know of each new navigation state. Of all other actions, the great many, they hear nothing. */
export const navigationMiddleware: Middleware<unknown, { nav: NavigationState }> =
  ({ getState }) =>
  next =>
  action => {
    const { nav: previous } = getState();
    const result = next(action);
    const { nav } = getState();
    if (nav !== previous) listeners.call(nav);
    return result;
  };

export const addListener = listeners.add;
