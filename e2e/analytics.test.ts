import { expect, it } from 'vitest';
import type { AnalyticsEvent } from '../sandbox/world/records';
import { expectIdle } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

/** An event in a few words: its name, and what tells it from others of that name. */
function tell({ name, fields = {} }: AnalyticsEvent) {
  const { screen_name, component_label, tab_name, settings, app_screen_view } = fields;
  const [detail] = [component_label, tab_name, settings, screen_name, app_screen_view].filter(Boolean);
  return detail && detail !== 'default' ? `${name}: ${detail}` : name;
}

/** The ads on Home turn by themselves, and the way to the offers for adults counts as seen after a while. */
const BY_THEMSELVES: readonly unknown[] = ['carousel tile', 'rewards store'];
const isMeant = ({ fields }: AnalyticsEvent) => !BY_THEMSELVES.includes(fields?.component_type);

/** What all three services hear of a screen. */
const screen = (route: string) => [`screen_view: ${route}`, `app_screen_view: ${route}`, route.toLowerCase()];

it('tells the services of every screen and tap, in order, and nothing else', async () => {
  const { page, sandbox } = await openApp({ permissions: { location: 'blocked' } });
  const readNames = async () => (await sandbox.readEvents()).filter(isMeant).map(tell);
  // A guest's Home tells of itself once all its parts have come.
  await expect.poll(readNames).toContain('app_screen_view: HomeScreen');
  await signIn(page);
  await expectIdle(page);
  // Home identifies the customer, and so does the registration for messages once that has come through.
  await expect.poll(async () => (await readNames()).filter(name => name === 'identify').length).toBe(2);
  for (const tab of ['Fuel', 'Rewards', 'Scan', 'Home']) {
    await page.getByRole('tab', { name: tab }).click();
    await page.getByRole('tab', { name: tab, selected: true }).waitFor();
  }
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Payment Methods' }).click();

  const expected = [
    'Application Opened',
    ...screen('UnauthorizedFlowLanding'),
    ...screen('HomeRoot'),
    'app_screen_view: HomeScreen',
    'component_tap: sign in',
    'Sign In or Sign Up Viewed: SignInSignUpScreen',
    'component_submit: sign in/sign up',
    'Sign In Completed: SignInSignUpScreen',
    'RefreshTokenUpdate',
    ...screen('HomeRoot'),
    'app_screen_view: HomeScreen',
    'user_properties',
    'user_authenticated: HomeScreen',
    'identify',
    'identify',
    'component_tap: fuelLanding',
    ...screen('FuelLanding'),
    'component_tap: rewards',
    ...screen('RewardsLanding'),
    'component_tap: scan',
    ...screen('PayRoot'),
    'component_tap: home',
    ...screen('HomeRoot'),
    'component_tap: hamburger menu',
    ...screen('ApplicationMenu'),
    'component_tap: Payment Methods',
    'settings: payment_methods_landing',
    ...screen('PaymentMethodsLanding'),
  ];
  await expect.poll(readNames).toEqual(expected);
});
