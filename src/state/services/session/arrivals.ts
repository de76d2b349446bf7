// When tokens came. A token lives for a span from there: its end, as a time of day, means nothing to a phone whose clock is
// wrong, or is set meanwhile.
import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';

const { TOKEN_ARRIVAL } = PlainLocalStorage;
const arrivals = new Map<string, { date: number; tick: number }>();

export function noteArrival(token: string | undefined, ageMs = 0) {
  if (token) arrivals.set(token, { date: Date.now() - ageMs, tick: performance.now() - ageMs });
}

/** For one that is taken no more, whatever its end says. */
export const noteEnd = (token: string | undefined) => noteArrival(token, Number.POSITIVE_INFINITY);

/** For the next start, where nothing but the phone's clock tells how long the app was closed. */
export function keepArrival(token: string | undefined): Promise<void> {
  noteArrival(token);
  return setPlainItem(TOKEN_ARRIVAL, Date.now()).catch(() => {});
}

export async function recallArrival(token: string | undefined) {
  if (!token || arrivals.has(token)) return;
  const date = await getPlainItem<number>(TOKEN_ARRIVAL).catch(() => null);
  if (date) noteArrival(token, Date.now() - date);
}

/** By two clocks: one can be set, the other may stand still while the phone sleeps. Nothing for a token that came unnoticed. */
export function getAges(token: string) {
  const arrival = arrivals.get(token);
  return arrival && [Date.now() - arrival.date, performance.now() - arrival.tick];
}
