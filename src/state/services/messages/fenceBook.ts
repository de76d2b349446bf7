// The fences that are set, with what the app must know when a car comes into one: the phone itself keeps only the circles.
import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { type Fence, watchFences } from '#/platform/fences';

export type LaneFence = Fence & {
  method: 'Gorvane' | 'Custom';
  storeId: string;
  name: string;
  /** From when on a car that comes is in time, and until when. */
  readyTimeWindow?: string;
  expiryTime?: string;
  /** The car has come before its time, and is looked for again then. */
  isEarly?: boolean;
};

let fences: readonly LaneFence[] = [];
let alarm: ReturnType<typeof setTimeout> | undefined;

const openingOf = ({ readyTimeWindow = '' }: LaneFence) => Date.parse(readyTimeWindow);
const isAwake = (fence: LaneFence) => !fence.isEarly || openingOf(fence) <= Date.now();

async function watchAll() {
  clearTimeout(alarm);
  const asleep = fences.filter(fence => !isAwake(fence));
  if (asleep.length > 0) alarm = setTimeout(watchAgain, Math.min(...asleep.map(openingOf)) - Date.now());
  await watchFences(fences.filter(isAwake));
}

let last: Promise<unknown> = Promise.resolve();

/** One after the other, lest what is older comes out on top. */
function inTurn(work: () => Promise<void>) {
  const done = last.then(work);
  last = done.catch(() => {});
  return done;
}

/** The phone tells at once of a car that stands in a fence already. */
export const watchAgain = () => inTurn(watchAll);

function keep(next: readonly LaneFence[]) {
  fences = next;
  return inTurn(async () => {
    await setPlainItem(PlainLocalStorage.LANE_FENCES, next);
    await watchAll();
  });
}

export async function openFenceBook() {
  fences = (await getPlainItem<LaneFence[]>(PlainLocalStorage.LANE_FENCES)) ?? [];
  await watchAgain();
}

export const listFences = () => fences;

/** The fence that the phone means, if anybody waits for its car now. */
export const findFence = (id: string) => fences.find(fence => fence.id === id && isAwake(fence));

const without = (ids: readonly string[]) => fences.filter(({ id }) => !ids.includes(id));

export const setFence = (fence: LaneFence) => keep([...without([fence.id]), fence]);

export const removeFences = async (...ids: string[]) => {
  if (fences.some(({ id }) => ids.includes(id))) await keep(without(ids));
};
