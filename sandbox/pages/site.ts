/*
 * Answers several address prefixes of the chain's web sites from one table of short texts. The
 * last word of the address picks the entry, the handler builds cards from it with html, and
 * sendPage adds the document around them. A new page needs only a new entry in the table, as long
 * as its address falls under one of the prefixes.
 */
import type { FastifyInstance } from 'fastify';
import { formStyle } from './formStyle';
import { html } from './html';
import { sendPage } from './page';

/**
 * Kept apart from the table because several addresses lead to the same text; a change here shows
 * under all of them.
 */
const privacy = {
  title: 'Privacy',
  text: 'What you order stays between you and the counter. The sandbox tells nobody.',
};
/**
 * Shared like the privacy text: the Android and iOS addresses for terms get this one entry, as do
 * two whose names speak of mobile privacy.
 */
const terms = { title: 'Terms of use', text: 'Order, collect points, be kind to the people behind the counter.' };

/**
 * The picture is a path below /images without its ending: 'dishes/mint.salad' is loaded from
 * /images/dishes/mint.salad.png. Parts map a heading to its words, one card each, in the order in
 * which they are written.
 */
type SitePage = {
  title: string;
  text: string;
  picture?: string;
  parts?: Readonly<Record<string, string>>;
  /** What the visitor can write to the chain. */
  asksFor?: string;
};

/** By the last word of the address. */
const pages: Record<string, SitePage> = {
  privacy,
  'privacypolicy.html': privacy,
  'privacypolicy_4_0.html': privacy,
  mobileprivacyandroid: terms,
  mobileprivacyios: terms,
  'termsandroid_4_0.html': terms,
  'termsios_4_0.html': terms,
  welcome: { title: 'Welcome', text: 'Good coffee, fresh sandwiches and a full tank, all on the way home.' },
  faqs: {
    title: 'Help',
    text: 'What we are asked most.',
    parts: {
      'Where are my points?': 'They come within a day of your visit.',
      'Something is wrong with my order.': 'Open the order in the app and tell us there: we see at once what it was.',
      'Can I change an order?': 'Until the store begins to make it. Home shows the order, and the way to edit it.',
      'How do I pay?': 'With a gift card, a credit card or your phone, or at the register.',
    },
  },
  contact: {
    title: 'Give feedback',
    text: 'We answer between 6AM and 10PM, every day, and we do read every word.',
    asksFor: 'Your feedback',
  },
  'thank-you': {
    title: 'Thank you!',
    text: 'Your words are with us. We’ll write back if you have asked us something.',
  },
  nutrition: {
    title: 'Nutrition',
    text: '2,000 calories a day is used for general nutrition advice, but needs vary.',
    picture: 'dishes/mint.salad',
    parts: {
      'Calories as you choose': 'Every bun, cheese and sauce shows its own, and the sum changes with them.',
      'Allergens and sodium': 'An asterisk marks what holds a common allergen, a dark label what is high in sodium.',
    },
  },
  careers: { title: 'Work with us', text: 'Early birds and night owls: there is a shift for you.' },
  sweepstakes: { title: 'Sweepstakes', text: 'Points in, luck out. No purchase necessary.' },
  'rewards-how-it-works': {
    title: 'How rewards work',
    text: 'Scan, collect, choose.',
    picture: 'dishes/rose.gift',
    parts: {
      Scan: 'Show your card in the app at the register. Orders in the app count by themselves.',
      Collect: 'Food, drinks and fuel all bring points, and offers bring more.',
      Choose: 'Coffee starts at 350 points.',
    },
  },
  'rewards-terms': { title: 'Rewards terms', text: 'Points are good for a year and have no cash value.' },
  'stored-credential-consent-agreement': {
    title: 'Stored cards',
    text: 'We keep your card so that you need not type it again. Take it away whenever you like.',
  },
  'allergen.html': { title: 'Allergens', text: 'Our kitchens handle wheat, milk, eggs, soy, nuts, fish and sesame.' },
};
/**
 * Stands in for a word that the table doesn't know, so a wrong address gets this page with status
 * 200 rather than a 404.
 */
const home: SitePage = { title: 'Ruvo', text: 'Open early, open late, never far.' };

const paths = [
  '/web-site',
  '/web-site/*',
  '/rewards-site/*',
  '/foundation-site/*',
  '/disclaimer/*',
  '/v4/terms/*',
  '/v5/terms/*',
];

const style = `
${formStyle}.picture { display: block; width: 100%; height: 180px; margin-bottom: 16px; border-radius: 12px; object-fit: cover; }
`;

/** The chain's web sites as far as the app leads there. */
export function webSites(app: FastifyInstance) {
  for (const path of paths) {
    app.get<{ Params: { '*'?: string } }>(path, ({ params }, reply) => {
      // '/v5/terms/en/rewards-terms' gives '*' as 'en/rewards-terms', and its last word finds
      // 'rewards-terms'. The prefix plays no part. '/web-site' has no '*', so the key becomes ''
      // and home answers.
      const { title, text, picture, asksFor, parts = {} } = pages[params['*']?.split('/').at(-1) ?? ''] ?? home;
      // A missing picture or question is undefined, which html writes as nothing. The form names
      // no method, so the browser sends a GET: the words travel in the query, which this handler
      // doesn't read, and the thank-you page follows.
      return sendPage(reply, {
        title,
        style,
        body: html`<main>
          <div class="card">
            ${picture && html`<img class="picture" src="/images/${picture}.png" alt="">`}<h1>${title}</h1><p>${text}</p>
            ${asksFor && html`<form action="/web-site/thank-you"><textarea name="words" required aria-label="${asksFor}" placeholder="${asksFor}"></textarea><button>Send</button></form>`}
          </div>
          ${Object.entries(parts).map(([heading, words]) => html`<div class="card"><h2>${heading}</h2><p>${words}</p></div>`)}
        </main>`,
      });
    });
  }
}
