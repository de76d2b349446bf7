import { expect, it } from 'vitest';
import { onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const SELECT = '/v6/customerAccount/loyalty/offer/select';

it('has the barcode though the gateway’s answer was lost, and says when there is none', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  const redeem = async (name: RegExp) => {
    await onTop(page.getByRole('button', { name })).click();
    await press(page, 'Redeem In-Store');
    await press(page, 'Yes');
  };

  await sandbox.fail({ path: '/v6/customer/rewards/redeem', loseAnswer: true });
  await redeem(/^Free refill/);
  await page.getByText(/left to scan$/).waitFor();
  await press(page, 'Close');

  await sandbox.fail({ path: '/v6/customer/rewards/redeem', status: 500 });
  await redeem(/^\$1 off a bagel/);
  await page.getByText('Your Reward Isn’t Active').waitFor();
  await press(page, 'OK');
  await press(page, 'Yes');
  await page.getByText(/^\d+ days? left to scan$/).waitFor();
  expect((await sandbox.readRewards()).activations).toHaveLength(2);
});

it('puts a reward into the bag from there, also at the second try, and does without while rewards are out of order', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await onTop(page.getByRole('button', { name: /^Bag/ })).click();
  await press(page, 'ADD REWARDS');
  const coffee = onTop(page.getByRole('button', { name: /^Any size coffee/ }));
  await sandbox.fail({ path: SELECT, status: 500 });
  await coffee.click();
  await page.getByText('Your Reward Wasn’t Added').waitFor();
  await press(page, 'OK');
  await coffee.click();
  await page.getByText('REWARD DOESN’T MATCH BAG ITEMS').waitFor();
  await press(page, 'REMOVE Any size coffee');
  await press(page, 'ADD REWARDS');
  await press(page, 'Close');
  await press(page, 'Close');

  await sandbox.setOff('loyalty', { down: true });
  await onTop(page.getByRole('tab', { name: /^Rewards/i })).click();
  await press(page, 'Got It');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});
