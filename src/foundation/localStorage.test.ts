import fc from 'fast-check';
import { beforeEach, describe, expect, it, vi } from 'vitest';

/**
 * `vi.mock` is moved above the imports, so what its factory uses has to be hoisted too. The object
 * belongs to this test file and so outlives `vi.resetModules`.
 */
const store = vi.hoisted(() => ({
  state: undefined as object | undefined,
  dispatched: [] as { type: string }[],
}));

vi.mock('#/state/storeRef', () => ({
  // Reads the state at the time of the call, so a test can change it after the app has started.
  getStoreState: () => store.state,
  getDispatch: () => (action: { type: string }) => store.dispatched.push(action),
}));

/** Fresh modules over the storage that is there: the app after its process has ended. */
async function startApp(os = 'android') {
  vi.resetModules();
  // Has to come before the imports, so that a module which reads the address while it loads finds
  // the system of this test.
  window.history.replaceState(null, '', `?os=${os}`);
  const { getCrashReports } = await import('#/platform/crashReporter.web');
  const { phone } = await import('#/platform/phone');
  return { ...(await import('./localStorage')), getCrashReports, phone };
}

/**
 * Replaces the whole state: credentials that are left out are gone from the session as well.
 */
const knowDevice = (deviceUniqueId: string, credentials: object = {}) => {
  store.state = { deviceSettings: { deviceUniqueId }, session: { credentials } };
};

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  store.state = undefined;
  store.dispatched.length = 0;
});

const credentials = { customerId: '1', deviceId: '2', accessToken: 'aaa', refreshToken: 'rrr', tokenType: 'Bearer' };

describe('encrypted items', () => {
  it('read any text back as it was, also after a restart', async () => {
    // Both apps are loaded before anything is written. They share no module state, so the text can
    // reach `after` through the storage alone.
    const before = await startApp();
    const after = await startApp();
    // Tries many texts, from raw code points to graphemes made of several, hence the longer time
    // limit below.
    await fc.assert(
      fc.asyncProperty(fc.oneof(fc.string({ unit: 'binary' }), fc.string({ unit: 'grapheme' })), async text => {
        await before.setDataLocallyEncrypted('ruvoRewardLocalStorage', JSON.stringify({ text }));
        expect(await after.getEncryptedStoredData('ruvoRewardLocalStorage')).toEqual({ text });
      }),
    );
  }, 30_000);

  it('written before the store knows the phone are readable once it does', async () => {
    const early = await startApp();
    knowDevice('');
    await early.setDataLocallyEncrypted('item', '"kept"');
    const later = await startApp();
    // Now the store holds the id that the phone itself gives, which it lacked at the write. The
    // item has to open all the same.
    knowDevice(await later.phone.getUniqueId());
    expect(await later.getEncryptedStoredData('item')).toBe('kept');
  });

  it('that can’t be read give nothing, and no report quotes them', async () => {
    const app = await startApp();
    const { encryptValue } = await import('./encryption');
    // This is encrypted properly but holds no JSON. The message of a failed `JSON.parse` can quote
    // the text, so a report that passed it on would give the content away.
    await app.setPlainItem('item', encryptValue('s3cret, not JSON', 1500));
    expect(await app.getEncryptedStoredData('item')).toBeUndefined();
    expect(app.getCrashReports().at(-1)?.exception.value).toBe('getEncryptedStoredData-exception');
    expect(JSON.stringify(app.getCrashReports())).not.toContain('s3cret');
  });

  it('stay as they were when the phone refuses a write', async () => {
    const app = await startApp();
    await app.setDataLocallyEncrypted('item', '"old"');
    // The methods of both storages live on the prototype, so the spy goes there and not on
    // `localStorage` itself.
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new Error('full');
    });
    // Resolves although the write fails: the caller learns nothing of it, and the failure shows in
    // the crash report.
    await app.setDataLocallyEncrypted('item', '"new"');
    expect(await app.getEncryptedStoredData('item')).toBe('old');
    expect(app.getCrashReports().at(-1)?.exception.value).toBe('setDataLocallyEncrypted-setPlainItem-exception');
  });
});

describe('plain items', () => {
  // Empty and false values must come back as themselves, not as something missing. The inner
  // brackets are the argument list, so the last row passes an array with one message.
  it.each([[null], [false], [''], [[{ messageId: 1 }]]])('read %j back', async value => {
    const app = await startApp();
    expect(await app.getPlainItem('never written')).toBeNull();
    await app.setPlainItem('item', value);
    expect(await app.getPlainItem('item')).toEqual(value);
  });

  it('of the customer go at sign-out, those of the phone stay', async () => {
    const app = await startApp();
    await app.setSensitiveItem('credentials', credentials);
    await app.setPlainItem('ruvoIsLoggedInUser', true);
    await app.setPlainItem('plainCredentials', 'xxx');
    await app.setPlainItem('ruvoGorvaneIntroCount', 2);
    await app.setPlainItem('ruvoNotificationsPermission', 'IterableRegistered');
    await app.logoutClearUserData();
    expect(await app.getSensitiveItem('credentials')).toBeUndefined();
    // The flag is set to false and not removed, unlike `plainCredentials`, which reads as null
    // afterwards.
    expect(await app.getPlainItem('ruvoIsLoggedInUser')).toBe(false);
    expect(await app.getPlainItem('plainCredentials')).toBeNull();
    expect(await app.getPlainItem('ruvoGorvaneIntroCount')).toBe(2);
    // This item outlives the sign-out but changes its value. Clearing a second time, below, must
    // leave the changed value alone.
    expect(await app.getPlainItem('ruvoNotificationsPermission')).toBe('IterableDeregistered');
    await app.clearLocalPlainItems();
    expect(await app.getPlainItem('ruvoNotificationsPermission')).toBe('IterableDeregistered');
  });
});

describe.each(['android', 'ios'])('credentials on %s', os => {
  it('survive a restart, and are never in the open', async () => {
    const app = await startApp(os);
    await app.setSensitiveItem('credentials', credentials);
    expect(await (await startApp(os)).getSensitiveItem('credentials')).toEqual(credentials);
    // The storage as JSON holds its keys and values, so the refresh token would be found under
    // whatever name it was kept.
    expect(JSON.stringify(localStorage)).not.toContain('rrr');
  });

  it('come from the session while its copy is complete', async () => {
    const app = await startApp(os);
    await app.setSensitiveItem('credentials', credentials);
    // The stored copy keeps the token `aaa` and the session gets `new`, so the answer tells which
    // of the two was read.
    const fresh = { ...credentials, accessToken: 'new' };
    knowDevice('', fresh);
    expect(await app.getSensitiveItem('credentials')).toEqual(fresh);
    // The last argument passes over the session and reads the stored copy.
    expect(await app.getSensitiveItem('credentials', null, true, true)).toEqual(credentials);
    // Without a customer id the session's copy counts as incomplete, and the stored one is used in
    // its place.
    knowDevice('', { ...fresh, customerId: '' });
    expect(await app.getSensitiveItems(['credentials'])).toEqual({ credentials });
  });
});

describe('unreadable credentials', () => {
  it('sign the customer out of an Android phone', async () => {
    const app = await startApp();
    // Written past `setSensitiveItem`, so the read finds something that it can't decrypt.
    sessionStorage.setItem('credentials', 's3cret');
    // With `false` as the third argument a failed read has no further effect. Left out, as in the
    // next read, it signs the customer out and removes the item.
    expect(await app.getSensitiveItem('credentials', null, false)).toBeNull();
    expect(store.dispatched).toEqual([]);
    expect(await app.getSensitiveItem('credentials', null)).toBeNull();
    expect(store.dispatched).toMatchObject([{ type: 'LOGOUT' }]);
    expect(sessionStorage.getItem('credentials')).toBeNull();
    expect(app.getCrashReports().at(-1)?.tags.forcedUserLogout).toBe('true');
    expect(JSON.stringify(app.getCrashReports())).not.toContain('s3cret');
  });

  // A sign-out takes both: the app in the foreground and credentials left by an earlier
  // installation. The last column counts the dispatched actions.
  it.each([
    ['in the foreground, left by an earlier installation', true, true, 1],
    ['in the background', false, true, 0],
    ['of this installation', true, false, 0],
  ])('on an iPhone %s', async (_, isForeground, isLeftover, signOuts) => {
    const app = await startApp('ios');
    const { secureStorage } = await import('#/platform/secureStorage');
    vi.spyOn(secureStorage, 'isLeftover').mockResolvedValue(isLeftover);
    sessionStorage.setItem('credentials', 's3cret');
    app.changeAppState(isForeground);
    expect(await app.getSensitiveItem('credentials')).toBeUndefined();
    expect(store.dispatched).toHaveLength(signOuts);
    // Where nobody is signed out the unreadable item stays in its place.
    expect(sessionStorage.getItem('credentials')).toBe(signOuts ? null : 's3cret');
  });
});
