/*
 * Plays the browser at log-in: it posts a customer's email and password to the address it is
 * given, and takes the redirect in the reply for the answer. That answer goes back at once, or,
 * while `logInPage.isLeft`, waits until `finish` sends it through `links`.
 */
import { DORA, DORA_PASSWORD } from '../../e2e/signIn';
import { DEMO_PASSWORD } from '../../sandbox/world/accounts';
import { links, logInPage } from '../outside';

const ann = { email: 'ann@example.com', password: DEMO_PASSWORD };
const dora = { email: DORA, password: DORA_PASSWORD };

/** Ann fills in the log-in page and sends it, or Dora the one for new customers. */
export async function openAuthSessionAsync(url: string) {
  if (!url.includes('/authorize')) return { type: 'cancel' };
  const body = String(new URLSearchParams(url.includes('screen_hint=signup') ? dora : ann));
  const headers = { 'content-type': 'application/x-www-form-urlencoded' };
  // The redirect isn't followed, because its address is itself the answer that the app waits for.
  const reply = await fetch(url, { method: 'POST', redirect: 'manual', headers, body });
  const answer = reply.headers.get('location') ?? '';
  if (!logInPage.isLeft) return { type: 'success', url: answer };
  logInPage.finish = () => void links.call({ url: answer });
  return { type: 'dismiss' };
}
