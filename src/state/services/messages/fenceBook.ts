// The fences that are set, with what the app must know when a car comes into one: the phone itself keeps only the circles.
import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { trueNow } from '#/foundation/phoneClock';
import { type Fence, watchFences } from '#/platform/fences';

export type LaneFence = Fence & {
  method: 'Gorvane' | 'Custom';
  storeId: string;
  name: string;
  /** From when on a car that comes is in time, and until when. */
  readyTimeWindow?: string;
  expiryTime?: string;
  /** A developer's own: what the lock screen says of it goes with it. */
  removeOnEntry?: boolean;
  /** The car has come before its time, and is looked for again then. */
  isEarly?: boolean;
};

let fences: readonly LaneFence[] = [];
let reading: Promise<void> | undefined;

function readOnce() {
  reading ??= getPlainItem<LaneFence[]>(PlainLocalStorage.LANE_FENCES).then(
    stored => {
      fences = stored ?? [];
    },
    () => {},
  );
  return reading;
}

const openingOf = ({ readyTimeWindow = '' }: LaneFence) => Date.parse(readyTimeWindow);
const isAwake = (fence: LaneFence) => !fence.isEarly || openingOf(fence) <= trueNow().ms;

let alarm: ReturnType<typeof setTimeout> | undefined;

async function watchAll() {
  clearTimeout(alarm);
  const asleep = fences.filter(fence => !isAwake(fence));
  if (asleep.length > 0) alarm = setTimeout(watchAgain, Math.min(...asleep.map(openingOf)) - trueNow().ms);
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
export async function watchAgain() {
  await readOnce();
  await inTurn(watchAll);
}

async function change(make: (before: readonly LaneFence[]) => readonly LaneFence[]) {
  await readOnce();
  fences = make(fences);
  await inTurn(async () => {
    // What a full phone doesn't keep serves until the app ends.
    await setPlainItem(PlainLocalStorage.LANE_FENCES, fences).catch(() => {});
    await watchAll();
  });
}

/** Also those of before the app ended. */
export async function listFences() {
  await readOnce();
  return fences;
}

export async function findExpiredFences() {
  const set = await listFences();
  return set.filter(({ expiryTime = '' }) => Date.parse(expiryTime) < trueNow().ms);
}

const without = (before: readonly LaneFence[], ids: readonly string[]) => before.filter(({ id }) => !ids.includes(id));

export const setFence = (fence: LaneFence) => change(before => [...without(before, [fence.id]), fence]);
export const removeFences = (...ids: string[]) => change(before => without(before, ids));
export const removeAllFences = () => change(() => []);

/** The fence that a car came into, if somebody waits for it. It is gone at once: a phone can say the same thing twice. */
export function takeFence(id: string) {
  const fence = fences.find(one => one.id === id && isAwake(one));
  if (fence) fences = without(fences, [id]);
  return fence;
}
