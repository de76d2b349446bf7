/*
 * Tries the phone that is drawn around the app on a laptop: its home and back buttons, the change
 * to an iPhone and the network switch. There the app runs in an iframe, so its texts are sought
 * through a frame locator and the phone's own buttons on the page itself. The last test opens the
 * root without that frame.
 */
import { expect, it } from 'vitest';
import { openApp } from './openApp';

const HOME = 'Sign In';

it('leaves the app and returns to it as it was', async () => {
  const { page } = await openApp({ isOnLaptop: true });
  const app = page.frameLocator('iframe');
  await app.getByText(HOME).waitFor();

  await page.getByRole('button', { name: 'Leave the app' }).click();
  const icon = page.getByRole('button', { name: 'Ruvo', exact: true });
  await icon.click();
  // The icon has to vanish first, so that the text found next is that of the app back in front.
  await icon.waitFor({ state: 'detached' });
  await app.getByText(HOME).waitFor();
});

it('leaves the app when nothing in it answers the back button', async () => {
  const { page } = await openApp({ isOnLaptop: true });
  await page.frameLocator('iframe').getByText(HOME).waitFor();

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'Return to the app' }).waitFor();
});

it('becomes an iPhone, which has no back button', async () => {
  const { page } = await openApp({ isOnLaptop: true });
  await page.getByRole('button', { name: 'iPhone' }).click();

  await page.frameLocator('iframe[src$="os=ios"]').getByText(HOME).waitFor();
  expect(await page.getByRole('button', { name: 'Back', exact: true }).isEnabled()).toBe(false);
});

it('loses the network until it starts afresh', async () => {
  const { page, sandbox } = await openApp({ isOnLaptop: true });
  const network = page.getByRole('switch', { name: 'Network' });
  await network.click();
  await expect.poll(sandbox.isOnline).toBe(false);
  // The switch has to stay off through a reload; only starting afresh may turn it on again.
  await page.reload();
  await expect.poll(() => network.getAttribute('aria-checked')).toBe('false');

  await page.getByRole('button', { name: 'Start afresh' }).click();
  await expect.poll(sandbox.isOnline).toBe(true);
});

it('gives a real phone the app alone', async () => {
  const { page } = await openApp({ path: '/' });

  await page.waitForURL('**/app/');
  await page.getByText(HOME).waitFor();
});
