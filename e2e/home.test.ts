/*
 * Checks what Home shows and where it leads: favorites, notices, questions, links and messages
 * that start the app, kept content and failing services. Most walks open the app, sign in and then
 * compare the screen with what the sandbox was told or the page has asked for. Settings and
 * listeners come before the step that sets off the request they are meant for. The helpers further
 * down rewrite or hold back answers in the browser, so that the jump of the layout can be
 * measured.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import type { RecentsAndFavoritesReply } from '../src/state/actions/home/customerHomeItems';
import { findFaults } from './findFaults';
import { letGo, noteRequests, press, setShown } from './inUse';
import { openApp } from './openApp';
import { openMenu } from './openMenu';
import { openWithOrders } from './placedOrder';
import { signIn } from './signIn';

type Options = NonNullable<Parameters<typeof openApp>[0]>;

async function openHome(options?: Options) {
  const app = await openApp(options);
  await signIn(app.page);
  // Home counts as open once its ads have come, so walks don't tap at a screen that is still
  // filling.
  await app.page.getByTestId('campaign_tile_carousel').waitFor();
  return app;
}

const bag = (page: Page, items: string) => page.getByRole('button', { name: `Bag, ${items}` });

it('greets, and puts what the customer likes into the bag with one tap', async () => {
  const { page } = await openHome();
  await page.getByText('Good morning, Ann!').waitFor();
  expect(await findFaults(page)).toEqual([]);

  await press(page, 'Add The usual to bag');
  // Waits for the first item to be counted before the second is added, so the two requests don't
  // run at once.
  await bag(page, '1 item').waitFor();
  await press(page, 'Add Friday lunch to bag');
  await bag(page, '2 items').waitFor();

  await press(page, 'Save Porch Light Burger to favorites');
  // The heart has changed its name but sits where it was tapped a moment ago, so it needs the
  // pause before it is tapped again.
  await letGo(page);
  await press(page, 'Remove Porch Light Burger from favorites');
  await page.getByText('Are you sure you want to unfavorite this item?').waitFor();
  await press(page, 'Yes');
  await page.getByRole('button', { name: 'Save Porch Light Burger to favorites' }).waitFor();
});

it('explains what became of an item that the menu has no longer as it was, and leads to a new one', async () => {
  const { page } = await openHome();
  await page.getByRole('button', { name: /LEARN MORE/ }).click();
  await page.getByRole('heading', { name: 'Keeping Things Fresh' }).waitFor();
  await press(page, 'OK');

  // One button has to bear both the item and the call to order, in this sequence.
  await page.getByRole('button', { name: /Oven-roasted Turkey.*START ORDER/ }).click();
  await page.getByRole('heading', { name: 'Reorder to Save' }).waitFor();
  await press(page, 'Continue');
  await page.getByRole('heading', { name: 'Let’s start your order' }).waitFor();
});

it('asks for a donation and for an opinion, each until it has the answer', async () => {
  const { page, sandbox } = await openApp({ os: 'ios' });
  // Set before the sign-in, so that the question is ready when Home first asks.
  await sandbox.setOff('questions', { donation: true });
  await signIn(page);
  const title = page.getByRole('heading', { name: 'Make Future Donations Easier' });
  await title.waitFor();
  await page.getByRole('switch', { name: 'Donate Your Change' }).click();
  await expect.poll(() => page.getByRole('switch').getAttribute('aria-checked')).toBe('true');

  // Meant for the saving that Close sets off. The sheet has to stay with the switch still on, and
  // the second Close, which isn't made to fail, takes it away.
  await sandbox.fail({ path: '/v6/customerAccount', status: 500 });
  await letGo(page);
  await press(page, 'Close');
  await press(page, 'OK');
  await expect.poll(() => page.getByRole('switch').getAttribute('aria-checked')).toBe('true');
  await press(page, 'Close');
  await title.waitFor({ state: 'detached' });

  await sandbox.setOff('questions', { survey: 'home-visit' });
  // Not awaited yet: the listener has to exist before coming back to the app makes Home ask again.
  const news = page.waitForResponse('**/application/customer/home');
  await setShown(page, false);
  await setShown(page, true);
  await news;
  // The survey comes up when the customer returns to Home, so the walk leaves the tab and comes
  // back.
  await page.getByRole('tab', { name: 'Scan' }).click();
  await letGo(page);
  await page.getByRole('tab', { name: 'HOME' }).click();
  const form = page.frameLocator('iframe');
  // By keys: a click can miss while the sheet around this page still rises.
  await form.getByLabel('5 of 5').press('Space');
  await form.getByRole('button', { name: 'Send' }).press('Enter');
  await page.getByText('Enjoying Ruvo?').waitFor();
  await press(page, 'Not Now');
});

/**
 * The path is encoded twice, by URLSearchParams and then with the whole link, so that its own
 * signs don't split the address. '&&' becomes '%26%26' first and '%2526%2526' after that.
 */
const link = (path: string) =>
  `?link=${encodeURIComponent(`ruvoapp://open?${new URLSearchParams({ '+clicked_branch_link': 'true', $deeplink_path: path })}`)}`;

it('opens the place that a link names once the guest has signed in, and only then', async () => {
  const { page, sandbox } = await openApp({ path: link('campaign&&category=Donuts') });
  await page.getByRole('button', { name: 'Sign In' }).waitFor();
  const readEvents = async () => JSON.stringify(await sandbox.readEvents());
  // Proves that the link has been read while the guest is still signed out. Together with the Home
  // event it shows that the place hasn't been opened yet.
  await expect.poll(readEvents).toContain('branch_deep_link_attribution');
  await expect.poll(readEvents).toContain('"app_screen_view":"HomeScreen"');
  await signIn(page);
  await page.getByRole('heading', { name: 'Let’s start your order' }).waitFor();
  // The address has to lose the link, or a reload would find it there again.
  expect(page.url()).not.toContain('link');
});

it('keeps the message that started the app until the guest has signed in', async () => {
  const push = { messageId: 'm1', title: 'Still hungry?', data: { contentIDType: 'ABANDONED_CART' } };
  const { page } = await openApp({ path: `?push=${encodeURIComponent(JSON.stringify(push))}` });
  await signIn(page);
  await page.getByRole('heading', { name: 'Still hungry?' }).waitFor();
  await press(page, 'View Order');
  await page.getByRole('heading', { name: 'Your Bag' }).waitFor();
});

it('tells a customer who is choosing lunch what became of the last one, and once', async () => {
  const { page, sandbox } = await openMenu();
  // Listening starts before the message is sent, or its report could be missed.
  const asked = noteRequests(page);
  const data = { contentIDType: 'ORDER_PROCESSED', itbl: '{"campaignId":1}' };
  await sandbox.setOff('push', { body: 'Ready.', data });
  await page.getByText('Ready.').waitFor();
  await press(page, 'OK');
  await page.getByTestId('campaign_tile_carousel').waitFor();
  // Whoever hears a message says so.
  expect(asked.filter(path => path.endsWith('/trackPushOpen'))).toHaveLength(1);
});

/** Of each favorite as many as make ten. */
const keepTenFavorites = (page: Page) =>
  page.route('**/recentsAndFavorites', async route => {
    const answer = await route.fetch();
    const reply: RecentsAndFavoritesReply = await answer.json();
    const favorites = reply.favoriteMenuItems ?? [];
    // Three rounds of the favorites, with -0, -1 and -2 added to their ids so that none occurs
    // twice. Ten are reached if the reply has at least four: three rounds of four make twelve, cut
    // to ten.
    const copies = [0, 1, 2].flatMap(copy =>
      favorites.map(one => ({ ...one, favoriteId: `${one?.favoriteId}-${copy}` })),
    );
    await route.fulfill({ json: { ...reply, favoriteMenuItems: copies.slice(0, 10) } });
  });

/** The chain's gateway takes its time: it answers once it is told to. */
async function holdAnswers(page: Page) {
  let release = () => {};
  // The function given to Promise runs at once, so release is the real one before it is returned.
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  await page.route('**/v6/**', async route => {
    await released;
    // fallback passes the request on to routes set earlier, such as the one that makes ten
    // favorites; continue would go straight to the network and skip them.
    await route.fallback();
  });
  return { release };
}

/** Runs in the page: adds up how far things jump that the customer didn't touch. */
function watchJumps() {
  const page = window as Window & { jumps?: number };
  page.jumps = 0;
  new PerformanceObserver(list => {
    // The type of an entry knows no value, hence the check; an entry without one adds nothing.
    for (const entry of list.getEntries())
      page.jumps = (page.jumps ?? 0) + ('value' in entry ? Number(entry.value) : 0);
  }).observe({ type: 'layout-shift', buffered: true });
}

it('shows at once what it kept from last time, and doesn’t jump when the new has come', async () => {
  const { page } = await openWithOrders([{}, {}, {}]);
  await keepTenFavorites(page);
  // Loads the ten favorites, so that the app has them to keep for the next start.
  await page.reload();
  await page.getByTestId('order_tiles_carousel').waitFor();
  await page.getByTestId('campaign_tile_carousel').waitFor();
  // One for each round of copies, which also shows that the cut to ten spared them.
  await expect.poll(() => page.getByRole('button', { name: 'Add The usual to bag' }).count()).toBe(3);

  // Takes effect from the next load on, ahead of the page's own scripts, so it must be set before
  // the reload.
  await page.addInitScript(watchJumps);
  const news = await holdAnswers(page);
  await page.reload();
  await page.getByTestId('order_tiles_carousel').waitFor();
  await page.getByTestId('campaign_tile_carousel').waitFor();
  // Read once, without polling: the gateway is still held, so these can only be the ones that were
  // kept.
  expect(await page.getByRole('button', { name: 'Add The usual to bag' }).count()).toBe(3);

  const lastOfAll = page.waitForResponse('**/customer/home/campaign');
  news.release();
  await lastOfAll;
  // Gives the page time to draw the last answer, so that a late jump is counted too.
  await letGo(page);
  expect(await page.evaluate('jumps')).toBeLessThan(0.005);
});

it('stays whole on a bad day', async () => {
  // Failures are handed over at the opening, so they are in place for the very first requests.
  const { page, sandbox } = await openApp({
    failures: [
      { path: '/v6/application/customer/home', status: 500 },
      { path: '/v6/application/customer/home/campaign', status: 500, times: 20 },
      { path: '/v6/application/appDefaults/*', drop: true, times: 20 },
    ],
  });
  await signIn(page);
  await page.getByRole('button', { name: 'Add The usual to bag' }).waitFor();
  // The chain has a picture of its own for the place of the ads.
  await page.getByTestId('campaign_tile_carousel').waitFor();
  // Noted only from here on, so the request found below is a new one, made on the return to Home
  // after the first had failed.
  const requests = noteRequests(page);
  await page.getByRole('tab', { name: 'Scan' }).click();
  await letGo(page);
  await page.getByRole('tab', { name: 'HOME' }).click();
  await page.getByText('Good morning, Ann!').waitFor();
  expect(requests).toContain('/v6/application/customer/home');

  await sandbox.fail({ path: '/v6/orders/bag', status: 409, body: { error: 'VE409', description: 'Sold out.' } });
  await press(page, 'Add The usual to bag');
  await press(page, 'OK');
  // The exact name has no number of items after it, so the refused item must not have been
  // counted.
  await page.getByRole('button', { name: 'Bag', exact: true }).waitFor();
});
