/*
 * Plays a customer who presses one named button in the permission dialogs, counts those dialogs
 * and checks the results that come back. A test names the button, loads the modules for one os
 * with startPhone and only then asks. The answers lie in localStorage, which is emptied together
 * with the count before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { AlertButton } from './alert';

const customer = vi.hoisted(() => ({ presses: '', timesAsked: 0 }));

vi.mock('./alert', () => ({
  showAlert: (_title: string, _message: string | undefined, buttons: AlertButton[]) => {
    customer.timesAsked += 1;
    buttons.find(({ text }) => text === customer.presses)?.onPress?.();
  },
}));

beforeEach(() => {
  localStorage.clear();
  customer.timesAsked = 0;
});

async function startPhone(os: string) {
  vi.resetModules();
  // The played phone reads its os from the query as it loads, so the reset and this change must
  // come before the import.
  window.history.replaceState(null, '', `?os=${os}`);
  return import('./permissions');
}

it.each([
  ['android', ['denied', 'blocked', 'blocked'], 2],
  ['ios', ['blocked', 'blocked', 'blocked'], 1],
])('an %s phone asks again only as long as it may', async (os, results, timesAsked) => {
  customer.presses = 'Don’t allow';
  const { checkPermission, requestPermission } = await startPhone(os);
  expect(await checkPermission('location')).toBe('denied');
  // On Android the second refusal is stored as blocked, so the third request returns without a
  // dialog and the count stops at 2.
  for (const result of results) expect(await requestPermission('location')).toBe(result);
  expect(customer.timesAsked).toBe(timesAsked);
});

it('tells where the phone is once it may, and asks for that once', async () => {
  customer.presses = 'While using the app';
  const { requestPermission } = await startPhone('android');
  const { getPhonePosition } = await import('./position');
  localStorage.setItem('ruvoPhonePlace', '38.84,-97.61');
  await expect(getPhonePosition()).rejects.toThrow('permission denied');
  // The second request finds the first one's promise still pending and shares it, so one dialog
  // answers both.
  expect(await Promise.all([requestPermission('location'), requestPermission('location')])).toEqual([
    'granted',
    'granted',
  ]);
  expect(customer.timesAsked).toBe(1);
  expect((await getPhonePosition()).coords).toMatchObject({ latitude: 38.84, longitude: -97.61 });
});
