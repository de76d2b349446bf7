import type { Middleware } from 'redux';
import { Observable, type Subscriber } from 'rxjs';
import type { ActionOf, ActionType, AppAction, Dispatch } from '#/state/actions';
import { isKept } from '#/state/actions/app/kept';
import type { RootState } from '#/state/storeRef';

/** The stream of one action type. */
export type On = <Type extends ActionType>(type: Type) => Observable<ActionOf<Type>>;
export type Epic = (on: On, getState: () => RootState) => Observable<AppAction>;

/** An epic's place is its place in the list, which may have gaps. */
type EpicList = readonly (Epic | undefined)[];
type StoreFace = { dispatch: Dispatch; getState: () => RootState };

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
  /** The actions so far, for epics that join later. Undefined once all have joined. */
  let missed: AppAction[] | undefined;
  let isWorking = false;

  function enqueue(task: () => void) {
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

  function deliver(action: AppAction, isMeant = (_place: number) => true) {
    for (const { place, subscriber } of listenersOf.get(action.type) ?? []) {
      if (isMeant(place)) subscriber.next(action);
    }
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
    if (isKept(action as AppAction)) return result;
    enqueue(() => {
      missed?.push(action as AppAction);
      deliver(action as AppAction);
    });
    return result;
  };

  function start(epics: EpicList, store: StoreFace, { areMoreToCome = false } = {}) {
    const run = (epic: Epic | undefined, place: number) => {
      epic?.(streamsFor(place), store.getState).subscribe({
        next: action => enqueue(() => store.dispatch(action)),
        error: error => {
          reportFailure(error);
          run(epic, place);
        },
      });
    };
    if (areMoreToCome) missed = [];
    epics.forEach(run);

    /** Starts the others, each at its place in the same list. They hear first what they have missed. */
    return function join(others: EpicList) {
      enqueue(() => {
        others.forEach(run);
        for (const action of missed ?? []) deliver(action, place => others[place] !== undefined);
        missed = undefined;
      });
    };
  }

  return { middleware, start };
}
