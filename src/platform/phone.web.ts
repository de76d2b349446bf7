import { lastingStore } from './browserStorage';
import type { Phone } from './phone';

// A browser plays a phone: Android, or iOS with "?os=ios". "?api=35" makes it a newer Android.
const asked = new URLSearchParams(globalThis.location?.search);

const UNIQUE_ID_KEY = 'ruvoPhoneId';

/** One id a browser, as a phone keeps its own. */
function uniqueId() {
  const known = lastingStore.getItem(UNIQUE_ID_KEY);
  if (known) return known;
  const bytes = crypto.getRandomValues(new Uint8Array(8));
  const made = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');
  lastingStore.setItem(UNIQUE_ID_KEY, made);
  return made;
}

const shared = {
  deviceId: uniqueId(),
  getUniqueId: async () => uniqueId(),
  getUserAgent: async () => navigator.userAgent,
  // No browser tells its own; this is what a phone in a home network has.
  getIpAddress: async () => '192.168.0.24',
};

const android: Phone = {
  ...shared,
  os: 'android',
  bundleId: 'com.ruvo.app',
  apiLevel: Number(asked.get('api') ?? 34),
  brand: 'a browser',
  manufacturer: 'a browser',
  model: 'Android in a browser',
  systemVersion: '14',
};

const iphone: Phone = {
  ...shared,
  os: 'ios',
  // The name of a build for developers, which has pages of their own.
  bundleId: 'com.ruvo.app-dev',
  apiLevel: 0,
  brand: 'a browser',
  manufacturer: 'a browser',
  model: 'iPhone in a browser',
  systemVersion: '17.5',
};

export const phone = asked.get('os') === 'ios' ? iphone : android;
