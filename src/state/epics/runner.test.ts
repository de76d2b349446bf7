import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { map, mergeMap, of, Subject, switchMap, tap, throwError } from 'rxjs';
import { describe, expect, it, vi } from 'vitest';
import type { AppAction } from '#/state/actions';
import {
  HIDE_LOADING,
  hideLoadingAction,
  NO_ACTION,
  noAction,
  SHOW_LOADING,
  showLoadingAction,
} from '#/state/actions/app/common';
import type { RootState } from '#/state/storeRef';
import { createEpicRunner, type Epic } from './runner';

/** A store that writes down every action it reduces, with the epics under test on it. */
function storeWith(...epics: Epic[]) {
  const reduced: string[] = [];
  const failures: unknown[] = [];
  const runner = createEpicRunner(error => failures.push(error));
  const store = createStore((_: unknown, action: AppAction) => {
    reduced.push(action.type);
    return {};
  }, applyMiddleware(runner.middleware));
  reduced.length = 0;
  runner.start(epics, { dispatch: store.dispatch, getState: () => ({}) as RootState });
  return { dispatch: store.dispatch, reduced, failures };
}

describe('the epic runner', () => {
  it('lets every epic hear an action before anything they emitted is reduced', () => {
    const heard: string[] = [];
    const { dispatch, reduced } = storeWith(
      on =>
        on(SHOW_LOADING).pipe(
          tap(() => heard.push(`first, after ${reduced.length}`)),
          map(noAction),
        ),
      on =>
        on(SHOW_LOADING).pipe(
          tap(() => heard.push(`second, after ${reduced.length}`)),
          map(hideLoadingAction),
        ),
    );
    dispatch(showLoadingAction());
    expect(heard).toEqual(['first, after 1', 'second, after 1']);
    expect(reduced).toEqual([SHOW_LOADING, NO_ACTION, HIDE_LOADING]);
  });

  it('reduces a direct dispatch at once, and lets the epics hear it after the delivery in hand', () => {
    const heard: string[] = [];
    const { dispatch, reduced } = storeWith(
      on =>
        on(SHOW_LOADING).pipe(
          tap(() => {
            dispatch(hideLoadingAction());
            heard.push(`dispatched, reduced ${reduced.length}`);
          }),
          map(noAction),
        ),
      on =>
        on(SHOW_LOADING).pipe(
          tap(() => heard.push('show')),
          mergeMap(() => []),
        ),
      on =>
        on(HIDE_LOADING).pipe(
          tap(() => heard.push('hide')),
          mergeMap(() => []),
        ),
    );
    dispatch(showLoadingAction());
    expect(heard).toEqual(['dispatched, reduced 2', 'show', 'hide']);
  });

  it('reports a failure that escapes and keeps the epic at its place', () => {
    const heard: string[] = [];
    let isBroken = true;
    const { dispatch, failures } = storeWith(
      on =>
        on(SHOW_LOADING).pipe(
          tap(() => heard.push('first')),
          switchMap(() => (isBroken ? throwError(() => new Error('escaped')) : of(noAction()))),
        ),
      on =>
        on(SHOW_LOADING).pipe(
          tap(() => heard.push('second')),
          mergeMap(() => []),
        ),
    );
    dispatch(showLoadingAction());
    isBroken = false;
    dispatch(showLoadingAction());
    expect(failures).toEqual([new Error('escaped')]);
    expect(heard).toEqual(['first', 'second', 'first', 'second']);
  });

  it('dispatches what comes later, from outside a delivery', () => {
    const answers = new Subject<AppAction>();
    const { reduced } = storeWith(() => answers);
    answers.next(noAction());
    expect(reduced).toEqual([NO_ACTION]);
  });

  it('goes on after a reducer has thrown on an emitted action', () => {
    const failures = vi.fn();
    const runner = createEpicRunner(failures);
    const seen: string[] = [];
    const store = createStore((_: unknown, action: AppAction) => {
      if (action.type === NO_ACTION) throw new Error('bad reducer');
      seen.push(action.type);
      return {};
    }, applyMiddleware(runner.middleware));
    runner.start([on => on(SHOW_LOADING).pipe(mergeMap(() => [noAction(), hideLoadingAction()]))], {
      dispatch: store.dispatch,
      getState: () => ({}) as RootState,
    });
    store.dispatch(showLoadingAction());
    expect(failures).toHaveBeenCalledOnce();
    expect(seen.slice(-2)).toEqual([SHOW_LOADING, HIDE_LOADING]);
  });

  it('lets epics that come later hear what they have missed, in their places from then on', () => {
    const heard: string[] = [];
    const listen =
      (name: string): Epic =>
      on =>
        on(SHOW_LOADING).pipe(
          tap(() => heard.push(name)),
          map(noAction),
        );
    const runner = createEpicRunner(error => expect.unreachable(String(error)));
    const reduced: string[] = [];
    const store = createStore((_: unknown, action: AppAction) => {
      reduced.push(action.type);
      return {};
    }, applyMiddleware(runner.middleware));
    reduced.length = 0;
    const face = { dispatch: store.dispatch, getState: () => ({}) as RootState };
    const join = runner.start([undefined, listen('first')], face, { areMoreToCome: true });

    store.dispatch(showLoadingAction());
    expect(heard.splice(0)).toEqual(['first']);
    join([listen('later')]);
    expect(heard.splice(0)).toEqual(['later']);
    expect(reduced).toEqual([SHOW_LOADING, NO_ACTION, NO_ACTION]);
    store.dispatch(showLoadingAction());
    expect(heard).toEqual(['later', 'first']);
  });
});
