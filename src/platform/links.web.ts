import { phone } from './phone';

// What a phone opens as it comes out of its box. The apps of others (mail, maps) are not installed on it.
const EVERYWHERE = ['http:', 'https:', 'mailto:', 'tel:', 'sms:'];
const BY_PHONE = {
  android: ['geo:', 'market:'],
  ios: ['telprompt:', 'maps:', 'message:', 'itms-apps:'],
};

const schemeOf = (url: string) => url.match(/^[a-z][a-z\d+.-]*:/i)?.[0].toLowerCase() ?? '';

export async function canOpenLink(url: string): Promise<boolean> {
  const scheme = schemeOf(url);
  return EVERYWHERE.includes(scheme) || BY_PHONE[phone.os].includes(scheme);
}

export async function openLink(url: string): Promise<void> {
  if (!(await canOpenLink(url))) throw new Error(`This phone has no app for ${schemeOf(url) || 'such'} links`);
  window.open(url, '_blank', 'noopener');
}
