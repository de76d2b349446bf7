// The phone's own files, over stand-ins of the packages that they call. Their extension keeps the browser's files out.
import { beforeEach, expect, it, vi } from 'vitest';

/**
 * Mock factories are lifted above ordinary declarations, so what they share has to be hoisted as
 * well. The tests change these fields, and most mocks read them only when called, so a change
 * takes effect without mocking again.
 */
const packages = vi.hoisted(() => ({
  platform: { OS: 'android', Version: 34 as number | string },
  window: { width: 390, height: 844 },
  permission: {},
  isInExpoGo: false,
  hearsToken: false,
  opened: [] as string[],
  notification: {},
  // These functions do nothing until the code under test registers its own through the mocks
  // below. A test then calls them to play the phone.
  tellMessage: (_: object) => {},
  handle: async (_: object): Promise<object> => ({}),
  network: {},
  address: '',
  tellNetwork: (_: object) => {},
  secrets: {} as Record<string, string>,
}));

// Platform is handed over as the object itself, so tests have to change its fields; putting a new
// object in packages.platform would not reach the mock.
vi.mock('react-native', () => ({
  Dimensions: { get: () => packages.window },
  Platform: packages.platform,
  Linking: {
    // Both ways into the settings end in one list: the app's own page as "app", an Android page
    // under the name of its intent.
    openSettings: () => packages.opened.push('app'),
    sendIntent: (page: string) => packages.opened.push(page),
  },
}));
vi.mock('expo', () => ({ isRunningInExpoGo: () => packages.isInExpoGo }));
vi.mock('expo-application', () => ({
  applicationId: 'com.ruvo.app',
  getAndroidId: () => 'android-id',
  getIosIdForVendorAsync: async () => 'vendor-id',
}));
vi.mock('expo-constants', () => ({ default: { getWebViewUserAgentAsync: async () => null } }));
vi.mock('expo-device', () => ({ brand: 'samsung', manufacturer: 'Samsung', modelName: null, osVersion: '15' }));
vi.mock('expo-network', () => ({
  NetworkStateType: { NONE: 'NONE' },
  getIpAddressAsync: async () => packages.address,
  getNetworkStateAsync: async () => packages.network,
  addNetworkStateListener: (listener: (network: object) => void) => {
    packages.tellNetwork = listener;
  },
}));
vi.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK: 0,
  setItemAsync: async (key: string, text: string) => {
    packages.secrets[key] = text;
  },
}));
// Each write to the plain store fails, so whatever is loaded here has to cope with a rejected
// setItem.
vi.mock('./plainStorage', () => ({ plainStorage: { setItem: () => Promise.reject(new Error('full')) } }));
vi.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => packages.permission,
  getBackgroundPermissionsAsync: undefined,
  // permissions.ts picks up both request functions as it loads, and Vitest throws when an export
  // is read that a mock factory doesn't name. That is why the background one is listed, though
  // undefined.
  requestForegroundPermissionsAsync: async () => packages.permission,
  requestBackgroundPermissionsAsync: undefined,
}));
vi.mock('expo-task-manager', () => ({ defineTask: () => {} }));
vi.mock('expo-notifications', () => ({
  IosAuthorizationStatus: { PROVISIONAL: 3 },
  requestPermissionsAsync: async () => packages.permission,
  setNotificationHandler: ({ handleNotification }: { handleNotification: typeof packages.handle }) => {
    packages.handle = handleNotification;
  },
  addNotificationReceivedListener: (listener: typeof packages.tellMessage) => {
    packages.tellMessage = listener;
  },
  addPushTokenListener: () => {
    // Plays Expo Go on Android, where registering for push tokens throws.
    if (packages.isInExpoGo) throw new Error('removed from Expo Go');
    packages.hearsToken = true;
  },
  getLastNotificationResponse: () => ({ notification: packages.notification }),
}));

// phone.ts works out its facts once, as it loads. With the modules reset, each test can change
// packages first and then import a file that sees the change.
beforeEach(() => void vi.resetModules());

// On iOS the version "17.5" is no API level, so apiLevel is 0, and deviceId stays empty because
// the vendor id comes only through a promise. The model and the user agent are null in the mocks
// and have to arrive as empty text.
it.each([
  [{ OS: 'android', Version: 35 }, { os: 'android', apiLevel: 35, deviceId: 'android-id' }, 'android-id'],
  [{ OS: 'ios', Version: '17.5' }, { os: 'ios', apiLevel: 0, deviceId: '' }, 'vendor-id'],
])('tells which phone %o is', async (platform, facts, uniqueId) => {
  // The change stays for later tests, as beforeEach resets modules but not packages. A test that
  // depends on the platform sets it itself.
  Object.assign(packages.platform, platform);
  const { phone } = await vi.importActual<typeof import('./phone')>('./phone.ts');
  expect(phone).toMatchObject({ ...facts, brand: 'samsung', model: '' });
  expect(await phone.getUniqueId()).toBe(uniqueId);
  expect(await phone.getUserAgent()).toBe('');
});

// The all-zero address means that there is none, and becomes empty text; another one passes
// unchanged.
it.each([
  ['10.0.0.7', '10.0.0.7'],
  ['0.0.0.0', ''],
])('has with %s the address “%s”', async (told, address) => {
  packages.address = told;
  const { phone } = await vi.importActual<typeof import('./phone')>('./phone.ts');
  expect(await phone.getIpAddress()).toBe(address);
});

it.each([
  ['android', 'android.settings.LOCATION_SOURCE_SETTINGS'],
  ['ios', 'app'],
])('leads to the location settings of %s', async (OS, page) => {
  packages.platform.OS = OS;
  const { openLocationSettings } = await vi.importActual<typeof import('./openSettings')>('./openSettings.ts');
  openLocationSettings();
  // The list grows from row to row, so only its last entry belongs to this one.
  expect(packages.opened.at(-1)).toBe(page);
});

/**
 * Called inside each test, after packages has been set up, because push.ts may use the mocks as
 * soon as it loads.
 */
const loadPush = () => vi.importActual<typeof import('./push')>('./push.ts');

// In the second row granted is false, but status 3 is the mock's PROVISIONAL, which counts as
// allowed. Status 1 does not.
it.each([
  ['granted', { granted: true }, true],
  ['granted for a trial', { granted: false, ios: { status: 3 } }, true],
  ['refused', { granted: false, ios: { status: 1 } }, false],
])('takes push messages when they are %s', async (_, permission, isAllowed) => {
  packages.permission = permission;
  expect(await (await loadPush()).requestPushPermission()).toBe(isAllowed);
});

it.each([
  ['Android', { remoteMessage: { data: { contentIDType: 'ORDER' } } }],
  ['iOS', { payload: { contentIDType: 'ORDER' } }],
])('reads the data of the message that opened the app on %s', async (_, trigger) => {
  const content = { title: 'Your order is ready', body: null, data: {} };
  packages.notification = { date: 7, request: { identifier: 'm1', content, trigger: { type: 'push', ...trigger } } };
  expect(await (await loadPush()).getInitialPushMessage()).toEqual({
    messageId: 'm1 7',
    title: 'Your order is ready',
    data: { contentIDType: 'ORDER' },
  });
});

// The trigger's type tells the two apart. A push message shows no banner, reaches the listener
// once and can be the message that opened the app. A note of the app's own shows its banner and is
// passed on in neither way.
it.each([
  ['the chain’s messages by itself', { type: 'push' }, { shouldShowBanner: false }, 1],
  ['its own notes by the phone alone', { type: 'unknown' }, { shouldShowBanner: true }, 0],
])('tells %s', async (_, trigger, places, times) => {
  const { onPushMessage, getInitialPushMessage } = await loadPush();
  const hear = vi.fn();
  // Registering comes before the message is played, or tellMessage could still be the function
  // that does nothing.
  onPushMessage(hear);
  packages.notification = { date: 7, request: { identifier: 'm1', content: {}, trigger } };
  expect(await packages.handle(packages.notification)).toMatchObject(places);
  packages.tellMessage(packages.notification);
  expect(hear).toHaveBeenCalledTimes(times);
  expect(Boolean(await getInitialPushMessage())).toBe(times > 0);
});

it('tells a message from the earlier one whose place it takes on the lock screen', async () => {
  const { getInitialPushMessage } = await loadPush();
  const readId = async (date: number) => {
    // The identifier stays the same and only the date changes, so the ids differ only if the date
    // is part of them.
    packages.notification = { date, request: { identifier: 'order-7', content: {}, trigger: { type: 'push' } } };
    return (await getInitialPushMessage())?.messageId;
  };
  expect(await readId(1)).not.toBe(await readId(2));
});

it('is drawn for an upright phone, also where it starts on one that lies across', async () => {
  const { getWindowSize } = await vi.importActual<typeof import('./windowSize')>('./windowSize.ts');
  expect(getWindowSize()).toEqual({ width: 390, height: 844 });
  // The phone is turned on its side: 844 by 390 still has to give 390 by 844, the shorter side as
  // the width.
  packages.window = { width: 844, height: 390 };
  expect(getWindowSize()).toEqual({ width: 390, height: 844 });
});

it.each([true, false])('opens on Android, in Expo Go: %s', async isInExpoGo => {
  Object.assign(packages, { isInExpoGo, hearsToken: false });
  packages.platform.OS = 'android';
  // In Expo Go the mock throws on registering, so the test passes there only if onPushToken
  // neither registers nor lets an error out. Elsewhere it has to register.
  (await loadPush()).onPushToken(() => {});
  expect(packages.hearsToken).toBe(!isInExpoGo);
});

it.each([
  ['the exact place on Android', { android: { accuracy: 'fine' } }, 'granted'],
  ['a rough place on Android', { android: { accuracy: 'coarse' } }, 'blocked'],
  ['the exact place on an iPhone', { ios: { accuracy: 'full' } }, 'granted'],
  ['a rough place on an iPhone', { ios: { accuracy: 'reduced' } }, 'blocked'],
])('is given %s', async (_, details, result) => {
  // The location is rough before the request and after it, so on Android the request marks it as
  // left rough and the result is blocked at once. The failing write of that mark is swallowed. On
  // an iPhone a rough location is blocked without looking at the mark.
  packages.permission = { granted: true, canAskAgain: true, ...details };
  const { requestPermission } = await vi.importActual<typeof import('./permissions')>('./permissions.ts');
  expect(await requestPermission('location')).toBe(result);
});

const loadConnection = () => vi.importActual<typeof import('./connection')>('./connection.ts');

// The type decides, not isConnected: the last row isn't connected, yet only NONE counts as no
// network.
it.each([
  [{ type: 'WIFI', isConnected: true }, true],
  [{ type: 'NONE', isConnected: false }, false],
  // By satellite, or when Android couldn't look.
  [{ type: 'UNKNOWN', isConnected: false }, true],
])('takes %o for a network: %s', async (network, isThere) => {
  packages.network = network;
  expect(await (await loadConnection()).hasConnection()).toBe(isThere);
});

it('asks no iPhone for its network, which tells it unasked', async () => {
  // Unlike vi.mock, doMock isn't lifted and works only for later imports, so it has to stand
  // before loadConnection.
  vi.doMock('./phone', () => ({ phone: { os: 'ios' } }));
  packages.network = { type: 'NONE' };
  const { hasConnection } = await loadConnection();
  vi.doUnmock('./phone');
  // Asking would give NONE and thus false. The true below can only come from this message, so
  // connection.ts has to register its listener while it loads.
  packages.tellNetwork({ type: 'WIFI' });
  expect(await hasConnection()).toBe(true);
});

it('keeps a secret though the plain store is full', async () => {
  const { secureStorage } = await vi.importActual<typeof import('./secureStorage')>('./secureStorage.ts');
  // The plain store's setItem rejects here, yet this call has to resolve and the secret has to be
  // in the secure store.
  await secureStorage.setItem('credentials', 'secret');
  expect(packages.secrets).toEqual({ credentials: 'secret' });
});
