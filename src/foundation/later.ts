import { use } from 'react';
import { createListeners } from '#/platform/listeners';
import { quietMoment } from '#/platform/quietMoment';
import { arriveInParts, wasCutOff } from '#/platform/scripts';
import { DelayValue } from './constants';
import { captureException } from './crashReport';

const parts: (() => Promise<unknown>)[] = [];
/** Parts that have to be started, and not only loaded. */
const starts: (() => Promise<void>)[] = [];

let arrived = 0;
const arrivals = createListeners();
export const countArrivals = () => arrived;
export const onArrival = (listener: () => void) => arrivals.add(listener).remove;

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/**
 * Tries again after a broken connection, which should cost a moment and not the screen. A part that is broken itself stays so,
 * and is reported.
 */
async function loadAtLast<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      if (!wasCutOff(error)) {
        captureException(error, { extra: { caughtIn: 'later' } });
        throw error;
      }
      await pause(DelayValue.ONE_SECOND);
    }
  }
}

/**
 * A part of the app that the first screen does without, such as the screens of a feature:
 *
 *     const storeScreen = later(() => import('./screens'));
 *     StoreDetail: { screen: storeScreen('StoreDetailScreen') }
 *
 * Whoever draws it before it has come waits in the nearest `PartBoundary`.
 */
export function later<Part extends object>(load: () => Promise<Part>) {
  let part: Part | undefined;
  let coming: Promise<Part> | undefined;
  const ask = () => {
    coming ??= loadAtLast(load).then(come => {
      part = come;
      arrived += 1;
      arrivals.call();
      return come;
    });
    return coming;
  };
  parts.push(ask);
  const get =
    <Name extends keyof Part>(name: Name) =>
    () =>
      (part ?? use(ask()))[name];
  /** `fetch` is for who knows that it will be drawn in a moment. */
  return Object.assign(get, { fetch: ask });
}

/** Loads and starts something that the first screen does without. */
export const afterFirstScreen = <Part>(load: () => Promise<Part>, start: (part: Part) => void) =>
  starts.push(() => loadAtLast(load).then(start));

/** Once the first screen stands: one part after another, so that nobody waits for a screen later. */
export async function fetchTheRest() {
  const rest = [...starts.splice(0), ...(arriveInParts ? parts.splice(0) : [])];
  for (const fetchNext of rest) {
    await quietMoment();
    // One that is broken takes no other with it. It has been reported, and its own screens show it.
    await fetchNext().catch(() => {});
  }
}
