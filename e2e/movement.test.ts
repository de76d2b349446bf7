/*
 * Walks the signed-in app through its tabs, its menu and the phone's back button, and checks where
 * each walk ends. Three signs tell the place: the selected tab, the `screen_view` events that the
 * sandbox has collected, and `inert`, which marks what is drawn but out of use. Each test opens
 * its own phone and signs in before it taps, so no test depends on another.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { expectIdle } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

type Sandbox = Awaited<ReturnType<typeof openApp>>['sandbox'];

/** The screens that the customer came by, as analytics were told, the last one last. */
async function readRoutes(sandbox: Sandbox) {
  const events = await sandbox.readEvents();
  return events.filter(({ name }) => name === 'screen_view').map(({ fields }) => fields?.screen_name);
}

/**
 * Polls, as an event may reach the sandbox after the screen has changed. With no events yet
 * `at(-1)` is undefined, and the poll goes on.
 */
const expectRoute = (sandbox: Sandbox, route: string) =>
  expect.poll(async () => (await readRoutes(sandbox)).at(-1)).toBe(route);

const pressBack = (page: Page) => page.keyboard.press('Escape');

/** A field that has the focus from the start takes the first press for its keyboard. */
async function closeKeyboard(page: Page) {
  // An Escape before the focus has come would close the screen instead. The locator matches only a
  // focused input, so `detached` below means that the focus is gone, not the field.
  await page.locator('input:focus').waitFor();
  await pressBack(page);
  await page.locator('input:focus').waitFor({ state: 'detached' });
}

/** Faster than any finger: one tap a frame, or as soon as there is something to tap. */
const tapQuickly = (page: Page, names: readonly string[]) =>
  page.evaluate(async labels => {
    // Runs in the page and sees nothing of this module but `labels`. It searches afresh on each
    // call, since screens come and go; the match is by prefix and minds capitals.
    const findUsable = (label: string) =>
      [...document.querySelectorAll<HTMLElement>('[role=tab], [role=button]')]
        .filter(control => (control.ariaLabel ?? control.textContent)?.startsWith(label))
        .find(control => !control.closest('[inert]'));
    for (const label of labels) {
      // Has no limit of its own: a label that never turns up holds the walk until the test times
      // out.
      while (!findUsable(label)) await new Promise(requestAnimationFrame);
      findUsable(label)?.click();
      await new Promise(requestAnimationFrame);
    }
  }, names);

/** Else some screens would ask for it. */
const placeIsSecret = { permissions: { location: 'blocked' } } as const;

it('opens every tab, and begins an order above them', async () => {
  const { page, sandbox } = await openApp(placeIsSecret);
  await signIn(page);
  for (const [tab, route] of [
    ['Fuel', 'FuelLanding'],
    ['Rewards', 'RewardsLanding'],
    ['Scan', 'PayRoot'],
    ['Home', 'HomeRoot'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    await page.getByRole('tab', { name: tab, selected: true }).waitFor();
    await expectRoute(sandbox, route);
  }

  // Order opens above the tabs, so only its route is checked. One Escape then uncovers Home, the
  // last tab of the loop.
  await page.getByRole('tab', { name: 'Order' }).click();
  await expectRoute(sandbox, 'DeliveryOption');
  await pressBack(page);
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await expectIdle(page);
});

/**
 * Button to route. The order counts, as the test opens the entries in it and compares the routes
 * in the same order.
 */
const menu: Readonly<Record<string, string>> = {
  'Personal Info': 'EditPersonalInfo',
  'Payment Methods': 'PaymentMethodsLanding',
  'Transaction History': 'TransactionHistoryLanding',
  'Preferences & Settings': 'AccountSettingsAndPreferences',
  'Link Rewards Card': 'LinkRewardsCard',
  'Delivery Order Support': 'OrderSupport',
  'Find a Store': 'SelectStoreList',
  'Give Feedback': 'WebView',
  Nutrition: 'WebView',
  FAQs: 'WebView',
  GeoFence: 'ActiveFencesScreen',
  'Live Activity': 'LiveActivitiesScreen',
  'Privacy Policy': 'WebView',
  'Terms & Conditions': 'WebView',
};

it('leads from the menu to everything in it, and back', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await page.getByRole('button', { name: 'Menu' }).click();
  // Is there only while the menu lies covered, so its coming and going tell when each movement has
  // happened.
  const menuOutOfUse = page.locator('[inert]').getByText('Help & Feedback');
  for (const entry of Object.keys(menu)) {
    await page.getByRole('button', { name: entry, exact: true }).click();
    await menuOutOfUse.waitFor({ state: 'attached' });
    if (entry === 'Link Rewards Card') await closeKeyboard(page);
    await pressBack(page);
    await menuOutOfUse.waitFor({ state: 'detached' });
  }
  // Every entry leaves two events, its own screen and the menu again: 14 entries make 28 names.
  // Only the last 28 are compared, which leaves out the sign-in.
  const routes = Object.values(menu).flatMap(route => [route, 'ApplicationMenu']);
  await expect.poll(async () => (await readRoutes(sandbox)).slice(-routes.length)).toEqual(routes);

  await page.getByRole('button', { name: 'Close My Account' }).click();
  await page.getByRole('dialog').getByText('We’ll Miss You!').waitFor();
  await pressBack(page);
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expectIdle(page);

  await page.getByRole('button', { name: 'Sign Out' }).click();
  await page.getByRole('button', { name: 'Sign In' }).waitFor();
  await expectIdle(page);
});

it('is where the last of ten quick taps said', async () => {
  const { page } = await openApp(placeIsSecret);
  await signIn(page);
  await tapQuickly(page, ['FUEL', 'Menu', 'Close', 'REWARDS', 'HOME', 'Menu', 'Close', 'FUEL', 'REWARDS', 'SCAN']);
  await page.getByRole('tab', { name: 'Scan', selected: true }).click();
  await expectIdle(page);

  // Ends on Menu, so the menu must stay open above Home. The trial click checks that Sign Out can
  // be reached without signing out.
  await tapQuickly(page, ['REWARDS', 'Menu', 'Close', 'FUEL', 'HOME', 'SCAN', 'Menu', 'Close', 'HOME', 'Menu']);
  await page.getByRole('button', { name: 'Sign Out' }).click({ trial: true });
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await page.getByRole('tab', { name: 'Home', selected: true }).click();
  await expectIdle(page);
});

it('goes back from wherever it is, and out of the app from Home alone', async () => {
  const { page } = await openApp({ isOnLaptop: true });
  // Signs in on the bare app first; the laptop's frame then shows the same customer, as both pages
  // share one browser context.
  await page.goto('/app/');
  await signIn(page);
  await page.goto('/');

  const app = page.frameLocator('iframe');
  const back = page.getByRole('button', { name: 'Phone: back' });
  const isAway = () => page.getByRole('button', { name: 'Ruvo', exact: true }).isVisible();
  await app.getByRole('tab', { name: 'Scan' }).click();
  await app.getByRole('button', { name: 'Menu' }).click();
  await app.getByRole('button', { name: 'Transaction History' }).click();
  await app.getByRole('button', { name: 'Fuel Transactions' }).click();
  for (const arrived of [
    app.getByRole('button', { name: 'Fuel Transactions' }),
    app.getByRole('button', { name: 'Sign Out' }),
    app.getByRole('tab', { name: 'Scan', selected: true }),
    app.getByRole('tab', { name: 'Home', selected: true }),
  ]) {
    await back.click();
    // Waits until the uncovered screen takes taps. `isVisible` doesn't wait, so it would mean
    // little before this. Four presses lead to Home, and the fifth leaves the app.
    await arrived.click({ trial: true });
    expect(await isAway()).toBe(false);
  }
  await back.click();
  await expect.poll(isAway).toBe(true);
});
