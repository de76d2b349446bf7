import { clearLocalPlainItems } from './plainItems';
import { clearSensitiveData } from './sensitiveItems';

export * from './plainItems';
export * from './sensitiveItems';

/** What a sign-out leaves behind on the phone: nothing of the customer. */
export async function logoutClearUserData(): Promise<void> {
  await Promise.all([clearSensitiveData(), clearLocalPlainItems()]);
}
