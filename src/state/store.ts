import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { captureException } from '../foundation/crashReport';
import { navigationMiddleware } from '../navigation/navigationState';
import { hideLoadingAction } from './actions/common';
import { screenTrackingMiddleware } from './analytics/screenTracking';
import { createEpicRunner } from './epics/runner';
import { rootEpics } from './rootEpic';
import { rootReducer } from './rootReducer';
import { fillStoreRef } from './storeRef';

const epicRunner = createEpicRunner(error => {
  captureException(error, { extra: { caughtIn: 'epicRunner' } });
  // What would have lowered the loading overlay may be what failed, and nobody gets past it.
  store.dispatch(hideLoadingAction());
});

export const store = createStore(
  rootReducer,
  undefined,
  applyMiddleware(epicRunner.middleware, navigationMiddleware, screenTrackingMiddleware),
);

fillStoreRef(store);
epicRunner.start(rootEpics, store);

/** The one store of the process. */
export const configureStore = () => store;
