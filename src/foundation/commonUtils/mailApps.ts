import { hasMailApp, type MailApp } from '#/platform/mailApps';

async function isInstalled(app: MailApp) {
  try {
    return await hasMailApp(app);
  } catch {
    return false;
  }
}

export async function getAvailableEmailApps() {
  const canOpenMail = await isInstalled('mail');
  const canOpenGmail = await isInstalled('gmail');
  const canOpenOutlook = await isInstalled('outlook');
  return { canOpenMail, canOpenGmail, canOpenOutlook };
}

export const hasAvailableEmailApps = async (): Promise<boolean> =>
  Object.values(await getAvailableEmailApps()).includes(true);
