/*
 * Checks what becomes of rewards when something goes wrong: answers lost or refused, connections
 * cut, a reload in the middle of an activation, a night that passes, and a loyalty service that is
 * down. Failures are set in the sandbox by path, before the action that is to meet them. Where it
 * matters, the sandbox's own record of activations tells what took place, whatever the screen
 * says.
 */
import { expect, it } from 'vitest';
import { expectIdle, letGo, onTop, press, setShown } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const SELECT = '/v6/customerAccount/loyalty/offer/select';

it('has the barcode though the gateway’s answer was lost, and says when there is none', async () => {
  const { page, sandbox } = await openApp();
  await sandbox.setOff('forgetful', { active: true });
  await signIn(page);
  // Goes from the reward through its question. What comes next depends on the failure set just
  // before, so each caller waits for that by itself.
  const redeem = async (name: RegExp) => {
    await onTop(page.getByRole('button', { name })).click();
    await press(page, 'Redeem In-Store');
    await press(page, 'Yes');
  };

  // The redemption is carried out and just its answer is lost, so this one already counts towards
  // the two activations at the end.
  await sandbox.fail({ path: '/v6/customer/rewards/redeem', loseAnswer: true });
  await redeem(/^Free refill/);
  await page.getByText(/left to scan$/).waitFor();
  await press(page, 'Close');

  await sandbox.fail({ path: '/v6/customer/rewards/redeem', status: 500 });
  await redeem(/^\$1 off a bagel/);
  await page.getByText('Your Reward Isn’t Active').waitFor();
  await press(page, 'OK');
  await letGo(page);
  // The question is still open behind the notice, and this second "Yes" meets no failure.
  await press(page, 'Yes');
  // This reward has days left, where others have minutes. The pattern fits both "1 day" and "2
  // days".
  await page.getByText(/^\d+ days? left to scan$/).waitFor();
  // One for each reward: the lost answer led to no second activation, and the refused request left
  // none behind.
  expect((await sandbox.readRewards()).activations).toHaveLength(2);
});

it('is sent once though its connection breaks off, as Android sends it, also on one that the browser had ready', async () => {
  const { page, sandbox } = await openApp();
  const url = '/v6/customer/rewards/redeem';
  // One request may use up one of the nine failures, which leaves the 8 expected below. If it were
  // sent a second time, 7 would be left.
  await sandbox.fail({ path: url, drop: true, times: 9 });
  const end = await page.evaluate(async address => {
    // Whoever gives up before the connection stands leaves it to the next request.
    const leaving = new AbortController();
    // Each request gets its own catch, since the abort rejects all six and Promise.all would
    // otherwise give up at the first.
    const left = [1, 2, 3, 4, 5, 6].map(id => fetch(`/generate_204?${id}`, { signal: leaving.signal }).catch(() => {}));
    leaving.abort();
    await Promise.all(left);
    // The connections begun for the six need a moment to stand before the PUT can be given one of
    // them.
    await new Promise(resolve => setTimeout(resolve, 300));
    // Both outcomes become a string that can leave the page. A cut connection rejects with a
    // TypeError, while a reply would turn into "[object Response]" and fail the check.
    return fetch(address, { method: 'PUT' }).then(String, ({ name }) => name);
  }, url);
  expect(end).toBe('TypeError');
  // Setting another failure answers with the list of those that stand, the old one first with what
  // is left of its count.
  expect(await (await sandbox.fail({ path: url })).json()).toMatchObject([{ times: 8 }, {}]);
});

it('tells whoever closed the app meanwhile that the reward is active after all', async () => {
  const { page, sandbox } = await openApp();
  await sandbox.setOff('forgetful', { active: true });
  await signIn(page);
  // The wait starts before the tap, as a past event isn't reported again.
  const brokenOff = page.waitForEvent('requestfailed', request => request.url().endsWith('/rewards/redeem'));
  await sandbox.fail({ path: '/v6/customer/rewards/redeem', delayMs: 5000, breakOff: true, times: 9 });
  await onTop(page.getByRole('button', { name: /^Free refill/ })).click();
  await press(page, 'Redeem In-Store');
  await press(page, 'Yes');
  // The reload has to wait for the break. Sooner, it would itself be what ended the request.
  await brokenOff;
  await page.reload();
  await page.getByText('Your Reward Is Active').waitFor();
  await press(page, 'Show Barcode');
  await page.getByText(/left to scan$/).waitFor();
  // One activation in spite of the break and the reload: the app has found the first one, and no
  // second was made.
  expect((await sandbox.readRewards()).activations).toHaveLength(1);
});

it('no longer shows in the morning what ended overnight', async () => {
  const { page } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await onTop(page.getByRole('tab', { name: /^Rewards/i })).click();
  const untilTonight = onTop(page.getByRole('button', { name: /^Half a hot dog/ }));
  await untilTonight.waitFor();
  // The app goes out of sight before the day passes, so that it meets the new day on its return.
  await setShown(page, false);
  await page.clock.fastForward('24:00:00');
  // The wait has to start before the app is shown again, because that sets off the loading.
  const loaded = page.waitForResponse(/customer\/rewards\?/);
  await setShown(page, true);
  await loaded;
  await expectIdle(page);
  // A reward that still holds has to be on screen first. count() doesn't wait, and a list not yet
  // drawn would give 0 as well.
  await onTop(page.getByRole('button', { name: /^Free refill/ })).waitFor();
  expect(await untilTonight.count()).toBe(0);
});

it('puts a reward into the bag from there, also at the second try, and does without while rewards are out of order', async () => {
  const { page, sandbox } = await openApp();
  await sandbox.setOff('forgetful', { active: true });
  await signIn(page);
  await onTop(page.getByRole('button', { name: /^Bag/ })).click();
  await press(page, 'ADD REWARDS');
  const coffee = onTop(page.getByRole('button', { name: /^Any size coffee/ }));
  await sandbox.fail({ path: SELECT, status: 500 });
  await coffee.click();
  await page.getByText('Your Reward Wasn’t Added').waitFor();
  await press(page, 'OK');
  // The failure was used up by the first tap, so the same button now gets through.
  await coffee.click();
  // The bag is empty, so this notice is the sign that the reward has arrived in it.
  await page.getByText('REWARD DOESN’T MATCH BAG ITEMS').waitFor();
  await press(page, 'REMOVE Any size coffee');
  await press(page, 'ADD REWARDS');
  await press(page, 'Close');
  await press(page, 'Close');

  await sandbox.setOff('loyalty', { down: true });
  await onTop(page.getByRole('tab', { name: /^Rewards/i })).click();
  await press(page, 'Got It');
  // The notice must lead back to Home, and it is the selected tab that proves it, not the mere
  // presence of one by that name.
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});
