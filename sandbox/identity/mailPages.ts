/*
 * Builds the mailbox and the two answers to a verification link as page objects, which the mail
 * routes pass on for sending. The answers never vary and are built once at load, while the mailbox
 * is built anew from the letters given.
 */
import { html } from '../pages/html';
import type { Page } from '../pages/page';
import type { Mail } from '../world/mail';

const note = (title: string, text: string): Page => ({
  title,
  body: html`<main><div class="card"><h1>${title}</h1><p>${text}</p></div></main>`,
});

export const verifiedPage = note('Thank you', 'Your email address is verified. Go back to the app and sign in.');
export const usedTicketPage = note('This link has been used', 'Sign in in the app; it sends you a new one if need be.');

/**
 * A passcode's letter has no link, so its last paragraph is left out.
 */
const letter = ({ to, subject, text, link }: Mail) => html`
<article class="card">
  <p class="quiet small">To ${to}</p>
  <h2>${subject}</h2>
  <p>${text}</p>
  ${link && html`<p><a href="${link.path}">${link.text}</a></p>`}
</article>`;

export const mailPage = (mail: Mail[]): Page => ({
  title: 'The sandbox’s mailbox',
  body: html`<main><h1>Mailbox</h1>${mail.length ? mail.map(letter) : html`<p class="quiet">No letters yet.</p>`}</main>`,
});
