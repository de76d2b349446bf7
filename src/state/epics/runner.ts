import type { Middleware } from 'redux';
import { Observable, type Subscriber } from 'rxjs';
import type { ActionOf, ActionType, AppAction, Dispatch } from '../actions';
import type { RootState } from '../storeRef';

/** The stream of one action type. */
export type On = <Type extends ActionType>(type: Type) => Observable<ActionOf<Type>>;
export type Epic = (on: On, getState: () => RootState) => Observable<AppAction>;

type Listener = { place: number; subscriber: Subscriber<AppAction> };

/**
 * Runs epics over a stream a type, so that an action wakes only those that asked for it.
 *
 * An action is reduced at once; then the epics hear it in the order of their places, and what they emitted follows one
 * at a time. Nothing is ever delivered inside another delivery: what arrives meanwhile waits its turn.
 */
export function createEpicRunner(reportFailure: (error: unknown) => void) {
  const listenersOf = new Map<string, readonly Listener[]>();
  const waiting: (() => void)[] = [];
  let isWorking = false;

  function inTurn(task: () => void) {
    waiting.push(task);
    if (isWorking) return;
    isWorking = true;
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      try {
        next();
      } catch (error) {
        reportFailure(error);
      }
    }
    isWorking = false;
  }

  function deliver(action: AppAction) {
    for (const { subscriber } of listenersOf.get(action.type) ?? []) subscriber.next(action);
  }

  const streamsFor = (place: number): On =>
    (type =>
      new Observable<AppAction>(subscriber => {
        const listener = { place, subscriber };
        const others = listenersOf.get(type) ?? [];
        const before = others.filter(other => other.place <= place);
        listenersOf.set(type, [...before, listener, ...others.slice(before.length)]);
        return () =>
          listenersOf.set(
            type,
            (listenersOf.get(type) ?? []).filter(other => other !== listener),
          );
      })) as On;

  const middleware: Middleware = () => next => action => {
    const result = next(action);
    inTurn(() => deliver(action as AppAction));
    return result;
  };

  function start(epics: readonly Epic[], store: { dispatch: Dispatch; getState: () => RootState }) {
    const run = (epic: Epic, place: number) => {
      epic(streamsFor(place), store.getState).subscribe({
        next: action => inTurn(() => store.dispatch(action)),
        error: error => {
          reportFailure(error);
          run(epic, place);
        },
      });
    };
    epics.forEach(run);
  }

  return { middleware, start };
}
