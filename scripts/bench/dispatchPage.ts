import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { navigationReducer } from '../../src/navigation/navigationReducer';
import { noAction } from '../../src/state/actions/app/common';
import { rootEpics } from '../../src/state/epics/rootEpic';
import { createEpicRunner } from '../../src/state/epics/runner';
import { createRootReducer } from '../../src/state/reducers/rootReducer';

const DISPATCHES = 20_000;

const runner = createEpicRunner(() => {});
const rootReducer = createRootReducer(navigationReducer);
const reducers = createStore(rootReducer);
const all = createStore(rootReducer, undefined, applyMiddleware(runner.middleware));
runner.start(rootEpics, all);

function time({ dispatch }: typeof all) {
  const start = performance.now();
  for (let count = 0; count < DISPATCHES; count += 1) dispatch(noAction());
  return ((performance.now() - start) * 1000) / DISPATCHES;
}

/** Microseconds a dispatch, in rounds that take turns, so that a busy moment meets both. */
const measure = (rounds: number) => Array.from({ length: rounds }, () => ({ base: time(reducers), own: time(all) }));

Object.assign(window, { measure });
