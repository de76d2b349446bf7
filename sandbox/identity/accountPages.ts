/*
 * Serves the pages on which a customer changes a password, turns on a second factor or asks for a
 * letter about a forgotten password. The first two are reached through a ticket: openAccountPage
 * stores it with the account's id in grants.pages, and each request looks the account up again by
 * the ticket in its address. The forgotten-password form needs no ticket, since it leads to a
 * letter whose link carries one. Saving a password removes its ticket, after which the same
 * address shows the ended page.
 */
import { randomBytes } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { html } from '../pages/html';
import { type Page, sendPage } from '../pages/page';
import type { World } from '../world';
import { type Account, findById, findOwner, keepPassword } from '../world/accounts';
import { findPasswordFault } from './logIn';
import { pageStyle } from './pageStyle';

type PageName = 'change-password' | 'second-factor';

/** The address of a page that knows whose account it is about. */
export function openAccountPage({ grants }: World, name: PageName, { id }: Account) {
  // The 24 random bytes become 32 characters of base64url, which can stand in a query string
  // without escaping. The map keeps the id and not the account, so a request finds the account as
  // it is by then.
  const ticket = randomBytes(24).toString('base64url');
  grants.pages.set(ticket, id);
  return `/${name}?ticket=${ticket}`;
}

const problemBox = (problem?: string) => problem && html`<p id="problem" class="problem" role="alert">${problem}</p>`;

const pageWith = (title: string, content: ReturnType<typeof html>): Page => ({
  title,
  style: pageStyle,
  body: html`<main><header><span class="brand">Ruvo</span></header><div><h1>${title}</h1></div>${content}</main>`,
});

const note = (title: string, text: string) => pageWith(title, html`<div class="card"><p>${text}</p></div>`);
const endedPage = note('This page has ended', 'Please open it again in the app.');

/**
 * The form has no action, so the browser posts it to the address of the page itself, ticket
 * included. A refused password shows the same form again, with the problem above the field.
 */
const passwordPage = (problem?: string) =>
  pageWith(
    'Choose a new password',
    html`<form class="card" method="post">
  ${problemBox(problem)}
  <div class="field">
    <label for="password">New password <span class="quiet small">at least 8 characters</span></label>
    <input id="password" name="password" type="password" required autofocus autocomplete="new-password">
  </div>
  <button class="main" type="submit">Save</button>
</form>`,
  );

const secondFactorPage = pageWith(
  'Protect your account',
  html`<form class="card" method="post">
  <p>From now on we ask for a code when you sign in on a phone that we don’t know.</p>
  <button class="main" type="submit">Turn on</button>
</form>`,
);

type Query = Record<string, string>;

/**
 * The query is written out again whole, so that /authorize finds the client, redirect address and
 * challenge that it checks before it shows a page.
 */
const backToSignIn = (query: Query) =>
  html`<p class="other-way"><a href="/authorize?${new URLSearchParams(query).toString()}">Back to sign in</a></p>`;

const forgottenPage = (query: Query) =>
  pageWith(
    'Forgot your password?',
    html`<form class="card" method="post">
  <p>We send you a letter with a link to a new one.</p>
  <div class="field">
    <label for="email">Email</label>
    <input id="email" name="email" type="email" required autofocus autocomplete="username" autocapitalize="none">
  </div>
  <button class="main" type="submit">Send</button>
</form>
${backToSignIn(query)}`,
  );

const sentPage = (query: Query) =>
  pageWith(
    'Look into your mailbox',
    html`<div class="card"><p>If we know this address, a letter is on its way.</p></div>${backToSignIn(query)}`,
  );

function sendNewPassword(world: World, account: Account) {
  // Put at the front, so that the newest letter comes first in world.mail.
  world.mail.unshift({
    to: account.email,
    subject: 'A new password for Ruvo',
    text: 'You, or somebody who typed your address, asked for it. Without you nothing changes.',
    link: { text: 'Choose a new password', path: openAccountPage(world, 'change-password', account) },
    sentAt: new Date().toISOString(),
  });
}

type Ticketed = { Querystring: { ticket?: string }; Body: { password?: string } | null };

export function accountPages(app: FastifyInstance) {
  // A request without a ticket is looked up under an empty string, which openAccountPage never
  // hands out.
  const findAccount = (world: World, ticket = '') => findById(world.accounts, world.grants.pages.get(ticket));

  app.get<Ticketed>('/change-password', ({ world, query }, reply) =>
    sendPage(reply, findAccount(world, query.ticket) ? passwordPage() : endedPage),
  );
  app.post<Ticketed>('/change-password', ({ world, query, body }, reply) => {
    const account = findAccount(world, query.ticket);
    const password = body?.password ?? '';
    const problem = findPasswordFault(password);
    // An ended ticket is answered before a bad password, so seven characters on a used link give
    // 410 and not 400. A refused password leaves both the account and the ticket as they were, and
    // the form can be sent again.
    if (!account) return sendPage(reply, endedPage, 410);
    if (problem) return sendPage(reply, passwordPage(problem), 400);
    account.password = keepPassword(password);
    world.grants.pages.delete(query.ticket ?? '');
    return sendPage(reply, note('Your password is changed', 'It counts from the next time you sign in.'));
  });

  app.get<Ticketed>('/second-factor', ({ world, query }, reply) =>
    sendPage(reply, findAccount(world, query.ticket) ? secondFactorPage : endedPage),
  );
  app.post<Ticketed>('/second-factor', ({ world, query }, reply) => {
    const account = findAccount(world, query.ticket);
    if (!account) return sendPage(reply, endedPage, 410);
    account.hasTwoFactor = true;
    return sendPage(reply, note('Your account is protected', 'Close this page to go on in the app.'));
  });

  app.get<{ Querystring: Query }>('/forgot-password', ({ query }, reply) => sendPage(reply, forgottenPage(query)));
  app.post<{ Body: { email?: string } | null; Querystring: Query }>(
    '/forgot-password',
    ({ world, body, query }, reply) => {
      // A stranger reads the same as a customer.
      const account = findOwner(world.accounts, body?.email ?? '');
      if (account) sendNewPassword(world, account);
      return sendPage(reply, sentPage(query));
    },
  );
}
