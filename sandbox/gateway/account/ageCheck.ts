/*
 * Plays the outside service that checks an ID. The app asks for an address, which carries a new
 * ticket kept in the world beside the customer's id; the page behind it lets the tester choose the
 * outcome and posts it back to the same address. The ticket alone tells the post whose age is
 * meant, as that route reads no sign-in. When the post succeeds, the page sends a message that it
 * is done.
 */
import { randomBytes } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { originOf } from '../../addresses';
import { pageStyle } from '../../identity/pageStyle';
import { html, Markup } from '../../pages/html';
import { sendPage } from '../../pages/page';
import { bodyWith } from '../../schema';
import { ServiceError } from '../../serviceError';
import { requireAccount } from '../guards';
import { readBirthday } from './profile';

/**
 * In the app's web view the message goes through React Native, in a browser to the parent window,
 * if that has the same origin. A refused post sends no message.
 */
const script = new Markup(`<script>
const tell = status => {
  const text = JSON.stringify({ event: 'CLOSE', status });
  if (window.ReactNativeWebView) ReactNativeWebView.postMessage(text);
  else parent.postMessage(text, location.origin);
};
for (const button of document.querySelectorAll('button')) button.onclick = async () => {
  const { status } = button.dataset;
  const reply = await fetch(location.href, {
    method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify({ status }),
  });
  if (reply.ok) tell(status);
};
</script>`);

const page = {
  title: 'Age check',
  style: pageStyle,
  body: html`<main>
    <header><span class="brand">Age check</span></header>
    <div class="card">
      <h1>Show us your ID</h1>
      <p class="quiet">The sandbox plays the outside service that looks at it. You decide what it finds.</p>
    </div>
    <button class="main" data-status="PASS" data-testid="age_pass">I’m 21 or older</button>
    <button data-status="FAIL" data-testid="age_fail">It can’t tell</button>
  </main>${script}`,
};

/**
 * An account may have no customer yet; its customerId then matches nobody and the answer is 404.
 */
async function findCustomer(request: FastifyRequest) {
  const { account } = await requireAccount(request);
  const customer = request.world.customers.find(({ customerId }) => customerId === account.customerId);
  if (!customer) throw new ServiceError(404, 'VE404', { description: 'We can’t find your account yet.' });
  return customer;
}

/** The outside service that proves an age. */
export function ageCheckRoutes(app: FastifyInstance) {
  app.put<{ Body?: Parameters<typeof readBirthday>[0] }>('/v6/customerAccount/age/verify/url', async request => {
    const customer = await findCustomer(request);
    const birthdate = request.body && readBirthday(request.body);
    // An unreadable or missing birthday leaves the known one as it is.
    if (birthdate) customer.birthdate = birthdate;
    const ticket = randomBytes(24).toString('base64url');
    request.world.grants.pages.set(ticket, customer.customerId);
    return { url: `${originOf(request)}/age-check/${ticket}` };
  });

  app.get('/age-check/:ticket', (_, reply) => sendPage(reply, page));
  app.post<{ Params: { ticket: string }; Body: { status: string } }>(
    '/age-check/:ticket',
    { schema: bodyWith({ status: 'string' }) },
    async ({ world, params, body }) => {
      // An unknown ticket gives undefined here, and a customer deleted since then isn't found
      // below; both end in 410.
      const checked = world.grants.pages.get(params.ticket);
      const customer = world.customers.find(({ customerId }) => customerId === checked);
      if (!customer) throw new ServiceError(410, 'VE410', { description: 'This check has ended.' });
      // FAIL takes nothing back: an age proved before stays proved.
      if (body.status === 'PASS') customer.hasProvedAge = true;
      return {};
    },
  );
}
