import { showAlert } from './alert';
import { lastingStore } from './browserStorage';
import type { Permission, PermissionResult } from './permissions';
import { phone } from './phone';

// The browser plays the phone's own dialog and remembers the answers. The frame's switches write the same item.
const ANSWERS_KEY = 'ruvoPhonePermissions';

const QUESTIONS = {
  location: { title: 'Allow Ruvo to use your location?', allow: 'While using the app' },
  backgroundLocation: { title: 'Allow Ruvo to use your location at any time?', allow: 'All the time' },
};

const readAnswers = (): Partial<Record<Permission, PermissionResult>> =>
  JSON.parse(lastingStore.getItem(ANSWERS_KEY) ?? '{}');

const isAllowed = (permission: Permission) =>
  new Promise<boolean>(answer => {
    const { title, allow } = QUESTIONS[permission];
    showAlert(title, undefined, [
      { text: 'Don’t allow', style: 'cancel', onPress: () => answer(false) },
      { text: allow, onPress: () => answer(true) },
    ]);
  });

async function ask(permission: Permission): Promise<PermissionResult> {
  // An iPhone asks once, Android a second time.
  const isLastTime = phone.os === 'ios' || readAnswers()[permission] === 'denied';
  const refusal = isLastTime ? 'blocked' : 'denied';
  const answer = (await isAllowed(permission)) ? 'granted' : refusal;
  lastingStore.setItem(ANSWERS_KEY, JSON.stringify({ ...readAnswers(), [permission]: answer }));
  return answer;
}

const asking = new Map<Permission, Promise<PermissionResult>>();

export const checkPermission = async (permission: Permission): Promise<PermissionResult> =>
  readAnswers()[permission] ?? 'denied';

export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const settled = await checkPermission(permission);
  if (settled !== 'denied') return settled;
  const answer = asking.get(permission) ?? ask(permission).finally(() => asking.delete(permission));
  asking.set(permission, answer);
  return answer;
}
