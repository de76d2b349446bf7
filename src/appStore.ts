import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { captureException } from './foundation/crashReport';
import { afterFirstScreen } from './foundation/later';
import { navigationReducer } from './navigation/navigationReducer';
import { navigationMiddleware } from './navigation/navigationState';
import { hideLoadingAction } from './state/actions/app/common';
import { screenTrackingMiddleware } from './state/analytics/screenTracking';
import { inOrder } from './state/epics/epicOrder';
import { firstEpics } from './state/epics/firstEpics';
import { createEpicRunner } from './state/epics/runner';
import { createRootReducer } from './state/reducers/rootReducer';
import { fillStoreRef } from './state/storeRef';

const epicRunner = createEpicRunner(error => {
  captureException(error, { extra: { caughtIn: 'epicRunner' } });
  // What would have lowered the loading overlay may be what failed, and nobody gets past it.
  store.dispatch(hideLoadingAction());
});

export const store = createStore(
  createRootReducer(navigationReducer),
  undefined,
  applyMiddleware(epicRunner.middleware, navigationMiddleware, screenTrackingMiddleware),
);

fillStoreRef(store);
const first = inOrder(firstEpics);
const join = epicRunner.start(first, store, { areMoreToCome: true });
afterFirstScreen(
  () => import('./state/epics/featureEpics'),
  ({ featureEpics }) => join(inOrder(featureEpics, first.length)),
);

/** The one store of the process. */
export const configureStore = () => store;
