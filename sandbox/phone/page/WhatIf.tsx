type Turn = { label: string; path: string; body?: object };

const SUBMIT = '/paymentgateway/pg/v6/orders/*';

const step = (label: string, name: string): Turn => ({ label, path: 'orders/life', body: { step: name } });

/** An order moves by itself; these hurry it, or stop it. */
const orderSteps: Turn[] = [
  step('The store makes it', 'accept'),
  step('A driver comes for it', 'ready'),
  step('You have it', 'deliver'),
  step('The store turns it down', 'deny'),
  step('No driver comes', 'noDriver'),
  step('The store cancels it', 'cancel'),
  { label: 'Your call for help is answered', path: 'orders/help', body: {} },
];

/** What a chain, or a second phone, can do to the app. Some of it shows when the app starts the next time. */
const turns: Turn[] = [
  {
    label: 'The chain closes for maintenance',
    path: 'maintenance',
    body: { active: true, text: 'We’re baking something new. Back in a minute!' },
  },
  { label: 'The chain is open again', path: 'maintenance', body: { active: false } },
  { label: 'A message at the next start', path: 'spotlight', body: {} },
  { label: 'Home asks to round up', path: 'questions', body: { donation: true } },
  { label: 'Home asks how it was', path: 'questions', body: { survey: 'home-visit' } },
  { label: 'Signed in on another phone', path: 'other-device' },
  { label: 'This version is too old', path: 'upgrade', body: { verdict: 'FORCE' } },
  { label: 'This version will do', path: 'upgrade', body: { verdict: 'OK' } },
  { label: 'No store has a menu', path: 'kitchen', body: { menu: 'none' } },
  { label: 'Half of the menu is missing', path: 'kitchen', body: { menu: 'half' } },
  { label: 'Clubs, coffee and fries are sold out', path: 'kitchen', body: { soldOut: ['club', 'coffee', 'fries'] } },
  { label: 'The kitchen is itself again', path: 'kitchen', body: { menu: 'whole', soldOut: [] } },
  { label: 'The last thing in your bag is gone', path: 'bag', body: { mishap: 'lineGone' } },
  { label: 'It lacks an ingredient', path: 'bag', body: { mishap: 'ingredientGone' } },
  { label: 'It needs another choice', path: 'bag', body: { mishap: 'needsChoice' } },
  { label: 'The store closes before you order', path: 'orders', body: { trouble: 'closed' } },
  { label: 'The drivers go home', path: 'orders', body: { trouble: 'driversGone' } },
  { label: 'Your order costs more by now', path: 'orders', body: { trouble: 'cityFee' } },
  { label: 'The store is slow when you arrive', path: 'orders', body: { trouble: 'slowStore' } },
  { label: 'Nobody answers when you arrive', path: 'orders', body: { trouble: 'noAnswer' } },
  { label: 'The register is down when you arrive', path: 'orders', body: { trouble: 'registerDown' } },
  { label: 'Something is sold out when you arrive', path: 'orders', body: { trouble: 'soldOut' } },
  { label: 'The store takes orders as ever', path: 'orders', body: { trouble: 'none' } },
  {
    label: 'Your bank declines the next order',
    path: 'faults',
    body: {
      path: SUBMIT,
      status: 409,
      body: { error: 'PG403', title: 'Payment Not Accepted', description: 'Your bank declined this card.' },
    },
  },
  { label: 'The next order takes its time', path: 'faults', body: { path: SUBMIT, delayMs: 8000 } },
  { label: 'The answer to the next order is lost', path: 'faults', body: { path: SUBMIT, loseAnswer: true } },
];

const setOff = ({ path, body = {} }: Turn) =>
  fetch(`/sandbox/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });

const Turns = ({ title, turns }: { title: string; turns: readonly Turn[] }) => (
  <details className="card folded">
    <summary>
      <span>{title}</span>
    </summary>
    {turns.map(turn => (
      <button key={turn.label} type="button" className="row" onClick={() => setOff(turn)}>
        {turn.label}
      </button>
    ))}
  </details>
);

/** For trying out what customers meet on other days. */
export const WhatIf = () => (
  <>
    <Turns title="Your order …" turns={orderSteps} />
    <Turns title="What if …" turns={turns} />
  </>
);
