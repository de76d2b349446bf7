/*
 * Checks where messages and links lead, what the customer is asked on the way, and how an order
 * for the lane is followed. In the first test and the latter half of the last, the app runs in an
 * iframe: page then reaches the controls around the phone, and app what is inside it. The link
 * tests use the page itself. The last test switches midway, so sign-in and order must outlast
 * loading the page again.
 */
import { expect, it } from 'vitest';
import { placeButton, reachReview, startCheckOut } from './checkOut';
import { press } from './inUse';
import { openApp } from './openApp';
import { sendLogIn, signIn } from './signIn';

it('asks whether messages may come, and tells them wherever the customer is', async () => {
  const { page } = await openApp({ isOnLaptop: true, isNewPhone: true });
  const app = page.frameLocator('iframe');
  await app.getByRole('button', { name: 'Sign In' }).click();
  await sendLogIn(app);
  await app.getByText("Don't miss updates on order status").waitFor();
  await app.getByRole('button', { name: 'Next' }).click();
  await app.getByRole('button', { name: 'Allow', exact: true }).click();

  await page.getByText('Messages and links').click();
  /** While the customer uses the app; or it was left or closed before, and the message is tapped. */
  async function read(title: string, leave?: string) {
    if (leave) await page.getByRole('button', { name: leave }).click();
    await page.getByRole('button', { name: `“${title}` }).click();
    // With the app out of sight the message waits on the home screen and has to be tapped; with
    // the app open, sending it is enough.
    if (leave) await page.locator('.homeScreen').getByRole('button', { name: title }).click();
  }
  // The message must lead to the same order from the open app, from one that was left and from one
  // that was closed. OK closes the order before the next round.
  for (const leave of [undefined, 'Leave the app', 'Close the app']) {
    await read('Your order is on its way', leave);
    await app.getByRole('heading', { name: 'Order: #412' }).waitFor();
    await app.getByRole('button', { name: 'OK', exact: true }).click();
  }
  await read('Still hungry?', 'Leave the app');
  await app.getByRole('button', { name: 'View Order' }).click();
  await app.getByRole('heading', { name: 'Your Bag' }).waitFor();
  await read('Fueling complete', 'Close the app');
  await app.getByRole('button', { name: 'View Receipt' }).click();
  await app.getByText('Thank you for fueling at Ruvo!').waitFor();
});

/** Somebody comes to the app by a link, and signs in on a phone that nobody has asked yet. */
async function arriveByLink(place: string) {
  // The place is encoded twice, so that the inner "&" and "=" don't end the outer parameter. For
  // "startorder" the inner query reads "%2Bclicked_branch_link=true&%24deeplink_path=startorder".
  const link = new URLSearchParams({ '+clicked_branch_link': 'true', $deeplink_path: place });
  const path = `?link=${encodeURIComponent(`ruvoapp://open?${link}`)}`;
  const { page } = await openApp({ isNewPhone: true, path });
  await page.getByRole('button', { name: 'Sign In' }).click();
  await sendLogIn(page);
  return page;
}

it('leads to the place of a link past the question whether messages may come', async () => {
  // Here the question comes first, and the place shows once it is answered.
  const beneath = await arriveByLink('ordersupport');
  await press(beneath, 'Next');
  await press(beneath, 'Allow');
  await beneath.getByText(/^Delivery Order Support is available/).waitFor();

  // Here the place comes first and lies over the question, which appears when the customer goes
  // back.
  const above = await arriveByLink('startorder');
  await above.getByRole('heading', { name: 'Let’s start your order' }).waitFor();
  // The hardware back button.
  await above.keyboard.press('Escape');
  await press(above, 'Next');
  await press(above, 'Allow');
  await above.getByRole('tab', { name: 'HOME' }).waitFor();
});

it('sees the car of a lane order come, and says so to its store once and on the lock screen', async () => {
  const { page, sandbox } = await openApp({ os: 'ios' });
  await signIn(page);
  await startCheckOut(page, { os: 'ios', street: '1730 12th Avenue' });
  await reachReview(page, { pickup: 'Gorvane Pickup' });
  await placeButton(page).click();
  await page.getByText('Let us see you arrive').waitFor();
  await press(page, 'Enable Location Services');
  await press(page, 'All the time');
  await page.getByRole('button', { name: 'Got It!' }).waitFor();

  const arrivals: string[] = [];
  // Set up before the drive. The listener hears requests from the iframe too and stays through the
  // new page load.
  page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith('/pickup')) arrivals.push(request.url());
  });
  // The wide window brings the phone with its controls around it, which the drive needs.
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/?os=ios');
  const app = page.frameLocator('iframe');
  await app.getByRole('tab', { name: 'HOME' }).waitFor();
  await page.getByRole('button', { name: 'Leave the app' }).click();
  await page.getByRole('button', { name: 'Drive to your order’s lane' }).click();
  const activity = page.getByRole('region', { name: 'Live activity' });
  await activity.getByText('You’re here! Give your name at the window').waitFor();

  await sandbox.setOff('orders/life', { step: 'accept' });
  // The order has to be accepted before it is delivered; afterwards the live activity must go
  // away.
  await sandbox.setOff('orders/life', { step: 'deliver' });
  await page.getByRole('button', { name: 'Return to the app' }).click();
  await page.getByRole('button', { name: 'Drive back home' }).click();
  await page.getByRole('button', { name: 'Leave the app' }).click();
  await activity.waitFor({ state: 'detached' });
  // Counted at the very end, after the way back and leaving the app again, so a second report
  // along the way would show.
  expect(arrivals).toHaveLength(1);
});
