import { useEffect, useReducer } from 'react';
import { useAppSelector } from '#/state/hooks';
import { useInterval } from './useInterval';

const MINUTE = 60_000;
const readMinute = () => Math.floor(Date.now() / MINUTE);

/** For words such as "Today" and "Ready by 10:30": draws them anew as time passes, and when the customer comes back to them. */
export function useClock() {
  const [, drawAnew] = useReducer(readMinute, undefined, readMinute);
  // The clock stands still while the app covers the page, so it draws once when the page is back.
  useEffect(drawAnew, []);
  useInterval(drawAnew, MINUTE);
  useAppSelector(state => state.session.ruvoAppState);
}
