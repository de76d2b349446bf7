import { canOpenLink } from '#/platform/links';
import { phone } from '#/platform/phone';

/** The link that opens each mail app. Gmail has none on Android: there it answers for the phone's own mail app. */
export const MAIL_APP_LINKS = {
  ios: { mail: 'message://', gmail: 'googlegmail://', outlook: 'ms-outlook://' },
  android: { mail: 'mailto:', gmail: 'googlegmail://', outlook: 'ms-outlook://' },
}[phone.os];

async function isInstalled(link: string) {
  try {
    return await canOpenLink(link);
  } catch {
    return false;
  }
}

export async function getAvailableEmailApps() {
  const canOpenMail = await isInstalled(MAIL_APP_LINKS.mail);
  const canOpenGmail = await isInstalled(MAIL_APP_LINKS.gmail);
  const canOpenOutlook = await isInstalled(MAIL_APP_LINKS.outlook);
  return { canOpenMail, canOpenGmail, canOpenOutlook };
}

export const hasAvailableEmailApps = async (): Promise<boolean> =>
  Object.values(await getAvailableEmailApps()).includes(true);
