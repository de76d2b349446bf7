/*
 * Plays a phone's permission questions in a browser. The answers are kept as one JSON record in
 * lastingStore, and a permission without an entry counts as denied. A request looks there first
 * and opens a dialog only while the result is still denied, then stores the choice and returns it.
 * Requests that come while the same question is open share its promise.
 */
import { showAlert } from './alert';
import { lastingStore } from './browserStorage';
import type { Permission, PermissionResult } from './permissions';
import { phone } from './phone';
import { PERMISSIONS_KEY } from './playedPhone.web';

type Asked = Permission | 'notifications' | 'tracking';

const QUESTIONS = {
  location: { title: 'Allow Ruvo to use your location?', allow: 'While using the app' },
  backgroundLocation: { title: 'Allow Ruvo to use your location at any time?', allow: 'All the time' },
  notifications: { title: 'Allow Ruvo to send you notifications?', allow: 'Allow' },
  tracking: { title: 'Allow Ruvo to track your activity across other companies’ apps and websites?', allow: 'Allow' },
};

const readAnswers = (): Partial<Record<Asked, PermissionResult>> =>
  JSON.parse(lastingStore.getItem(PERMISSIONS_KEY) ?? '{}');

/** In a dialog as the phone's own. */
const isAllowed = (permission: Asked) =>
  new Promise<boolean>(answer => {
    const { title, allow } = QUESTIONS[permission];
    showAlert(title, undefined, [
      { text: 'Don’t allow', style: 'cancel', onPress: () => answer(false) },
      { text: allow, onPress: () => answer(true) },
    ]);
  });

async function ask(permission: Asked): Promise<PermissionResult> {
  // An iPhone asks once, Android a second time.
  const isLastTime = phone.os === 'ios' || readAnswers()[permission] === 'denied';
  // With Android a first refusal gives denied and a second blocked; with iOS the first is blocked
  // already.
  const refusal = isLastTime ? 'blocked' : 'denied';
  const answer = (await isAllowed(permission)) ? 'granted' : refusal;
  // The record is read again after the dialog, so an answer stored meanwhile for another
  // permission is kept.
  lastingStore.setItem(PERMISSIONS_KEY, JSON.stringify({ ...readAnswers(), [permission]: answer }));
  return answer;
}

const asking = new Map<Asked, Promise<PermissionResult>>();

export const checkPermission = async (permission: Asked): Promise<PermissionResult> =>
  readAnswers()[permission] ?? 'denied';

export async function requestPermission(permission: Asked): Promise<PermissionResult> {
  const settled = await checkPermission(permission);
  if (settled !== 'denied') return settled;
  // The entry is deleted only after the answer has settled, which is later than the set below, so
  // a question that is over leaves nothing behind and a denied one can be asked again.
  const answer = asking.get(permission) ?? ask(permission).finally(() => asking.delete(permission));
  asking.set(permission, answer);
  return answer;
}

/** The played phone knows no rough location. */
export const isLocationRough = async () => false;
