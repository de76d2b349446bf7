/*
 * A single turn: a link that opens /sandbox/mail.
 */
import type { Turn } from './turn';

export const accountTurns: Turn[] = [{ label: 'Your mailbox', path: 'mail', isPage: true }];
