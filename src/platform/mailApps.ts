import { canOpenLink, openLink } from './links';
import { phone } from './phone';

/** The phone's own mail app, and two that many have beside it. */
export type MailApp = 'mail' | 'gmail' | 'outlook';

const LINKS: Record<MailApp, string> = {
  mail: phone.os === 'ios' ? 'message://' : 'mailto:',
  gmail: 'googlegmail://',
  outlook: 'ms-outlook://',
};

export const hasMailApp = (app: MailApp): Promise<boolean> => canOpenLink(LINKS[app]);

/** Opens the inbox; fails when there is no such app. */
export const openMailApp = (app: MailApp): Promise<void> => openLink(LINKS[app]);
