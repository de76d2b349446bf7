import { useReducer } from 'react';
import { useAppSelector } from '#/state/hooks';
import { useInterval } from './useInterval';

const MINUTE = 60_000;

/** For words such as "Today" and "Ready by 10:30": draws them anew as time passes, and when the customer comes back to the app. */
export function useClock() {
  const [, drawAnew] = useReducer((minutes: number) => minutes + 1, 0);
  useInterval(drawAnew, MINUTE);
  useAppSelector(state => state.session.ruvoAppState);
}
