// The way to the store for what lives outside components. A leaf that the store fills when it is made, so that nobody has
// to load the store module, which loads every reducer and epic.

import type { NavigationState } from '#/router/types';

/** The whole state. Each feature enters its own slices here, beside the table that names them. */
export interface RootState {
  nav: NavigationState;
}

/** What the reducers of a table keep. */
export type SlicesOf<Table> = {
  [Slice in keyof Table]: Table[Slice] extends (...args: never[]) => infer State ? State : never;
};

/** What is dispatched enters beside the type of all actions. */
export interface StoreFace {
  getState: () => RootState;
}

let store: StoreFace | undefined;

export function fillStoreRef(made: StoreFace) {
  store = made;
}

/** The whole state, or nothing before the store exists. */
export const getStoreState = (): RootState | undefined => store?.getState();

/** Dispatches to the store; before the store exists an action has nobody to reach and is dropped. */
export const getDispatch = (): StoreFace['dispatch'] => action => store?.dispatch(action) ?? action;
