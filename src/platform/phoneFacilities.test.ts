// The phone's own files, over stand-ins of the packages that they call. Their extension keeps the browser's files out.
import * as Sentry from '@sentry/react-native';
import * as Location from 'expo-location';
import * as SecureStore from 'expo-secure-store';
import { openAuthSessionAsync, WebBrowserResultType } from 'expo-web-browser';
import { expect, it, vi } from 'vitest';

vi.mock('@sentry/react-native', () => ({ init: vi.fn(), captureException: vi.fn() }));
vi.mock('expo-location', () => ({
  Accuracy: { High: 4 },
  PermissionStatus: { GRANTED: 'granted' },
  getCurrentPositionAsync: vi.fn(),
  watchPositionAsync: vi.fn(),
  getForegroundPermissionsAsync: vi.fn(),
  getBackgroundPermissionsAsync: vi.fn(),
  requestForegroundPermissionsAsync: vi.fn(),
  requestBackgroundPermissionsAsync: vi.fn(),
}));
vi.mock('expo-task-manager', () => ({ defineTask: () => {}, isTaskRegisteredAsync: async () => false }));
vi.mock('expo-web-browser', () => ({
  WebBrowserResultType: { CANCEL: 'cancel' },
  openAuthSessionAsync: vi.fn(async () => ({ type: 'success', url: '' })),
}));
vi.mock('expo-secure-store', () => ({ AFTER_FIRST_UNLOCK: 0, setItemAsync: vi.fn(), getItemAsync: vi.fn() }));

it('holds a crash report back when it may not leave', async () => {
  const { startCrashReporter } = await vi.importActual<typeof import('./crashReporter')>('./crashReporter.ts');
  // A plain object that wraps an error. mayLeave compares by identity, so the report is held back
  // only if the reporter hands over the original exception itself, not the error inside it.
  const thrown = { error: new Error('inner') };
  startCrashReporter({ environment: 'production', mayLeave: (_, value) => value !== thrown });
  // beforeSend is taken from the options that the reporter gave to init, and is then called as
  // Sentry would call it: null drops the event, the event itself lets it go.
  const { beforeSend } = vi.mocked(Sentry.init).mock.lastCall?.[0] ?? {};
  const event = { type: undefined, message: 'broken' };
  expect(await beforeSend?.(event, { originalException: thrown })).toBeNull();
  expect(await beforeSend?.(event, { originalException: new Error('other') })).toBe(event);
});

/**
 * Only the accuracy differs between fixes. It is a radius in metres, so 8 is better than 50.
 */
const fix = (accuracy: number | null) => ({
  coords: { latitude: 1, longitude: 2, accuracy, altitude: null, altitudeAccuracy: null, heading: null, speed: null },
  timestamp: 0,
});

it.each([
  ['the better of two fixes', [fix(50), fix(8)], 8],
  ['the first when the second is worse', [fix(8), fix(50)], 8],
  ['the first when there is no second', [fix(50), new Error('no signal')], 50],
])('takes %s', async (_, answers, accuracy) => {
  const { getPhonePosition } = await vi.importActual<typeof import('./position')>('./position.ts');
  for (const answer of answers) {
    // Each answer is queued for one call, in order. The throw happens inside an async function, so
    // the caller sees a rejected promise, as from a phone that finds no signal.
    vi.mocked(Location.getCurrentPositionAsync).mockImplementationOnce(async () => {
      if (answer instanceof Error) throw answer;
      return answer;
    });
  }
  expect((await getPhonePosition()).coords.accuracy).toBe(accuracy);
});

it('never asks by itself to turn Android’s location on', async () => {
  vi.mocked(Location.getCurrentPositionAsync).mockRejectedValueOnce(new Error('unavailable'));
  const { getPhonePosition } = await vi.importActual<typeof import('./position')>('./position.ts');
  const { watchFences } = await vi.importActual<typeof import('./fences')>('./fences.ts');
  await expect(getPhonePosition()).rejects.toThrow('unavailable');
  // The shape is the one that the browser's permissions are stored in: a permission's name with
  // its result.
  localStorage.setItem('ruvoPhonePermissions', JSON.stringify({ location: 'granted' }));
  await watchFences([{ id: '7', latitude: 1, longitude: 2, radius: 150 }]);
  // One matcher serves both calls and looks at this option alone, so other options may change
  // without breaking the test. Without the option set to false, Android may show its own dialog to
  // turn location on.
  const isSilent = expect.objectContaining({ mayShowUserSettingsDialog: false });
  expect(Location.getCurrentPositionAsync).toHaveBeenLastCalledWith(isSilent);
  expect(Location.watchPositionAsync).toHaveBeenLastCalledWith(isSilent, expect.anything());
});

it('gives up on a phone that never answers', async () => {
  // The clock has to be replaced before the position is asked for, or the time limit would run on
  // the real one.
  vi.useFakeTimers();
  const { getPhonePosition } = await vi.importActual<typeof import('./position')>('./position.ts');
  vi.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(new Promise(() => {}));
  // The expectation is attached before the time moves on. Otherwise the promise would be rejected
  // with nobody listening, and Vitest would report an unhandled rejection.
  const failed = expect(getPhonePosition()).rejects.toThrow('timed out');
  // The async variant lets promise callbacks run between timers. The test holds for any time limit
  // of up to 30 seconds.
  await vi.advanceTimersByTimeAsync(30_000);
  await failed;
  vi.useRealTimers();
});

// The second and third rows differ by platform alone: a rough location can be asked about again on
// Android, but on an iPhone it is blocked even though canAskAgain is true. Where nothing is
// granted, canAskAgain decides.
it.each([
  ['granted', { granted: true, canAskAgain: true, android: { accuracy: 'fine' } }],
  ['denied', { granted: true, canAskAgain: true, android: { accuracy: 'coarse' } }],
  ['blocked', { granted: true, canAskAgain: true, ios: { accuracy: 'reduced', scope: 'always' } }],
  ['denied', { granted: false, canAskAgain: true }],
  ['blocked', { granted: false, canAskAgain: false }],
] as const)('calls a permission %s', async (result, answer) => {
  const { checkPermission } = await vi.importActual<typeof import('./permissions')>('./permissions.ts');
  // The status says granted in the refused rows too. That does no harm, as permissions.ts goes by
  // granted and canAskAgain and doesn't read the status.
  vi.mocked(Location.getForegroundPermissionsAsync).mockResolvedValueOnce({
    ...answer,
    status: Location.PermissionStatus.GRANTED,
    expires: 'never',
  });
  expect(await checkPermission('location')).toBe(result);
});

it('isn’t let to look at any time where it learns the place only roughly', async () => {
  const { checkPermission } = await vi.importActual<typeof import('./permissions')>('./permissions.ts');
  const allowed = {
    granted: true,
    canAskAgain: true,
    status: Location.PermissionStatus.GRANTED,
    expires: 'never',
  } as const;
  // The background answer is granted throughout, so only the foreground accuracy can change the
  // result. With coarse the check ends at the foreground's denied; with fine it goes on to this
  // answer and returns granted.
  vi.mocked(Location.getBackgroundPermissionsAsync).mockResolvedValue(allowed);
  for (const [accuracy, result] of [
    ['coarse', 'denied'],
    ['fine', 'granted'],
  ] as const) {
    vi.mocked(Location.getForegroundPermissionsAsync).mockResolvedValueOnce({ ...allowed, android: { accuracy } });
    expect(await checkPermission('backgroundLocation')).toBe(result);
  }
});

it('asks on Android once for the exact location of who shares a rough one, also after a restart', async () => {
  localStorage.clear();
  const rough = {
    granted: true,
    canAskAgain: true,
    android: { accuracy: 'coarse' },
    status: Location.PermissionStatus.GRANTED,
    expires: 'never',
  } as const;
  // Stands for the phone's own memory: it lives outside the loop, so it outlasts each restart. At
  // first nothing is shared, and from the first request on the location is rough.
  let shared: Location.LocationPermissionResponse = { ...rough, granted: false };
  vi.mocked(Location.getForegroundPermissionsAsync).mockImplementation(async () => shared);
  vi.mocked(Location.requestForegroundPermissionsAsync).mockImplementation(async () => {
    shared = rough;
    return shared;
  });
  // The first question is for either, the second for the exact one alone.
  for (const found of ['denied', 'denied', 'blocked']) {
    // Loading the module anew plays a restart: wasLeftRough is false again, while localStorage
    // keeps what was written. In the first round the location wasn't rough before the request, so
    // the choice is remembered in memory only and the second round finds denied. There it was
    // rough before and after, so the choice is stored, and the third round finds blocked.
    vi.resetModules();
    const { checkPermission, requestPermission } =
      await vi.importActual<typeof import('./permissions')>('./permissions.ts');
    expect(await checkPermission('location')).toBe(found);
    expect(await requestPermission('location')).toBe('blocked');
    expect(await checkPermission('location')).toBe('blocked');
  }
});

it('knows the secrets of an earlier installation from its own', async () => {
  localStorage.clear();
  const { secureStorage } = await vi.importActual<typeof import('./secureStorage')>('./secureStorage.ts');
  // Empty plain storage stands for a new installation. After the first setItem the answer turns to
  // false, and as the mocked SecureStore keeps nothing, that can't come from reading the secret
  // back.
  expect(await secureStorage.isLeftover()).toBe(true);
  await secureStorage.setItem('credentials', 'text');
  await secureStorage.getItem('credentials');
  // 0 is AFTER_FIRST_UNLOCK in the mock above. Reading has to pass the same option as writing.
  const options = { keychainAccessible: 0 };
  expect(SecureStore.setItemAsync).toHaveBeenCalledWith('credentials', 'text', options);
  expect(SecureStore.getItemAsync).toHaveBeenCalledWith('credentials', options);
  expect(await secureStorage.isLeftover()).toBe(false);
});

it.each([
  ['keeps a log-in page for who looks for a code in the mail app', undefined, true],
  ['lets no question stand in the way of the next log-in page', { endsWhenLeft: true }, false],
])('%s', async (_, options, createTask) => {
  const { showPage } = await vi.importActual<typeof import('./identityProvider')>('./identityProvider.ts');
  await showPage('https://ruvo.example', 'ruvoapp://callback', options);
  // Both rows share one mock, so only the last call counts. Without options createTask is true;
  // with endsWhenLeft it is false.
  expect(openAuthSessionAsync).toHaveBeenLastCalledWith(
    'https://ruvo.example',
    'ruvoapp://callback',
    expect.objectContaining({ createTask }),
  );
});

it('tells a log-in page that was closed from an answer', async () => {
  const { showPage } = await vi.importActual<typeof import('./identityProvider')>('./identityProvider.ts');
  // Closing the page is no failure to the browser package: it resolves with the type cancel.
  // showPage has to turn that into a rejection whose code callers can recognise. Other calls get
  // the mock's success.
  vi.mocked(openAuthSessionAsync).mockResolvedValueOnce({ type: WebBrowserResultType.CANCEL });
  await expect(showPage('https://ruvo.example', 'ruvoapp://callback')).rejects.toMatchObject({
    code: 'a0.session.user_cancelled',
  });
});
