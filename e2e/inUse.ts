import type { Locator, Page, Route } from 'playwright-core';
import { expect } from 'vitest';
import { DelayValue } from '../src/foundation/constants/timing';

/** Nothing is loading any more, so nothing keeps touches from the screen. A busy sign that is never taken back fails here. */
export const expectIdle = (page: Page) => expect.poll(() => page.getByRole('progressbar').count()).toBe(0);

/** Of the topmost screen alone: the one it covers keeps its own, out of reach, while the two change places. */
export const onTop = (target: Locator) => target.and(target.page().locator(':not([inert] *)')).last();

/** A button hears the next tap once the last one can't be meant any more. */
export const letGo = (page: Page) => page.waitForTimeout(DelayValue.ONE_SECOND);

/** Leads back to a page whose button may have been pressed only just before. */
const CLOSES = /^(OK|Close|Not Now)$/;

export async function press(page: Page, name: string) {
  await onTop(page.getByRole('button', { name, exact: true })).click();
  if (CLOSES.test(name)) await letGo(page);
}

export const goBack = (page: Page) => onTop(page.getByTestId('back_button')).click();

/** The next request to a path waits until the walk lets it go, however busy the machine is. */
export async function holdBack(page: Page, path: string) {
  let letGoOn = () => {};
  const isFree = new Promise<void>(done => {
    letGoOn = done;
  });
  const wait = (route: Route) => isFree.then(() => route.continue());
  await page.route(({ pathname }) => pathname.endsWith(path), wait, { times: 1 });
  return letGoOn;
}

/** From now on the page's own clock goes on only as far as the walk winds it, however busy the machine is. */
export async function stopClock(page: Page) {
  // It can only stop at a moment that hasn't passed when the page hears of it.
  const soon = (await page.evaluate(() => Date.now())) + 5000;
  await page.clock.pauseAt(soon);
}

/** The customer looks at something else, or comes back. */
export const setShown = (page: Page, isShown: boolean) =>
  page.evaluate(
    visibility => {
      Object.defineProperty(document, 'visibilityState', { value: visibility, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    isShown ? 'visible' : 'hidden',
  );

/** The paths asked for from now on, oldest first. */
export function noteRequests(page: Page) {
  const paths: string[] = [];
  page.on('request', request => paths.push(new URL(request.url()).pathname));
  return paths;
}
