import { delayWhen, filter, of, take } from 'rxjs';
import { NAVIGATE } from '../../router/actions';
import type { RootState } from '../storeRef';
import type { On } from './runner';

/** Without a network the app shows pages of their own, from which nothing leads on. */
const isAway = ({ nav }: RootState) => nav.routes[nav.index]?.routeName === 'Offline';

/** The customer is shown again what they had left. */
export const watchReturn = (on: On) => on(NAVIGATE).pipe(filter(({ routeName }) => routeName === 'App'));

/** Holds what the customer is to see until they can see it. */
export const whenBack = <Told>(on: On, getState: () => RootState) =>
  delayWhen<Told>(() => (isAway(getState()) ? watchReturn(on).pipe(take(1)) : of(true)));
