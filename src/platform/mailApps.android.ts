import { openApplication } from 'expo-intent-launcher';
import { getClients } from 'expo-mail-composer';
import type { MailApp } from './mailApps';

const GMAIL = 'com.google.android.gm';
const OUTLOOK = 'com.microsoft.office.outlook';

const IS_MEANT: Record<MailApp, (name: string) => boolean> = {
  mail: name => name !== GMAIL && name !== OUTLOOK,
  gmail: name => name === GMAIL,
  outlook: name => name === OUTLOOK,
};

/** Finds the app among those that write letters. A link would open a new letter there, and not the inbox. */
const findName = (app: MailApp) =>
  getClients()
    .map(({ packageName = '' }) => packageName)
    .find(IS_MEANT[app]);

export const hasMailApp = async (app: MailApp) => findName(app) !== undefined;

export async function openMailApp(app: MailApp) {
  const name = findName(app);
  if (!name) throw new Error(`This phone has no ${app} app`);
  openApplication(name);
}
