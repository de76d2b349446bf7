/*
 * Proves that an address belongs to an account. A random ticket is stored with the account's id,
 * mailed as part of a link, and traded for the verified mark when that link is opened. The mailbox
 * that takes the letters is served too, as a page or as JSON.
 */
import { randomBytes } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { sendPage } from '../pages/page';
import type { World } from '../world';
import { type Account, findById } from '../world/accounts';
import { mailPage, usedTicketPage, verifiedPage } from './mailPages';

/** The link in the letter is good once. */
export function sendVerification({ mail, grants }: World, { id, email }: Account) {
  const ticket = randomBytes(24).toString('base64url');
  grants.verifications.set(ticket, id);
  // Put in front, so the mailbox reads from the newest letter to the oldest.
  mail.unshift({
    to: email,
    subject: 'One tap and your Ruvo account is ready',
    text: 'Tell us that this address is yours, then sign in in the app.',
    link: { text: 'Yes, this is my address', path: `/verify-email?ticket=${ticket}` },
    sentAt: new Date().toISOString(),
  });
}

export function mailRoutes(app: FastifyInstance) {
  app.get<{ Querystring: { ticket?: string } }>('/verify-email', ({ world, query: { ticket = '' } }, reply) => {
    const { verifications } = world.grants;
    const account = findById(world.accounts, verifications.get(ticket));
    // Deleted before the account is checked: whatever comes of this visit, a second one finds no
    // id and gets the 410.
    verifications.delete(ticket);
    if (!account) return sendPage(reply, usedTicketPage, 410);
    account.isEmailVerified = true;
    return sendPage(reply, verifiedPage);
  });

  // People get a page, programs the letters themselves.
  app.get('/sandbox/mail', ({ world, headers }, reply) =>
    headers.accept?.includes('text/html') ? sendPage(reply, mailPage(world.mail)) : reply.send(world.mail),
  );
}
