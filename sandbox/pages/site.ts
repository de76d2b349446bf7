import type { FastifyInstance } from 'fastify';
import { html } from './html';
import { sendPage } from './page';

const privacy = {
  title: 'Privacy',
  text: 'What you order stays between you and the counter. The sandbox tells nobody.',
};
const terms = { title: 'Terms of use', text: 'Order, collect points, be kind to the people behind the counter.' };

/** By the last word of the address. */
const pages: Record<string, { title: string; text: string }> = {
  privacy,
  'privacypolicy.html': privacy,
  'privacypolicy_4_0.html': privacy,
  mobileprivacyandroid: terms,
  mobileprivacyios: terms,
  'termsandroid_4_0.html': terms,
  'termsios_4_0.html': terms,
  welcome: { title: 'Welcome', text: 'Good coffee, fresh sandwiches and a full tank, all on the way home.' },
  faqs: { title: 'Help', text: 'Points late? Give them a day. Order wrong? Tell us from the order itself.' },
  contact: { title: 'Contact us', text: 'We answer between 6AM and 10PM, every day, and we do read every word.' },
  nutrition: { title: 'Nutrition', text: '2,000 calories a day is used for general nutrition advice, but needs vary.' },
  careers: { title: 'Work with us', text: 'Early birds and night owls: there is a shift for you.' },
  sweepstakes: { title: 'Sweepstakes', text: 'Points in, luck out. No purchase necessary.' },
  'rewards-how-it-works': { title: 'How rewards work', text: 'Scan, collect, choose. Coffee starts at 350 points.' },
  'rewards-terms': { title: 'Rewards terms', text: 'Points are good for a year and have no cash value.' },
  'stored-credential-consent-agreement': {
    title: 'Stored cards',
    text: 'We keep your card so that you need not type it again. Take it away whenever you like.',
  },
  'allergen.html': { title: 'Allergens', text: 'Our kitchens handle wheat, milk, eggs, soy, nuts, fish and sesame.' },
};
const home = { title: 'Ruvo', text: 'Open early, open late, never far.' };

const paths = [
  '/web-site',
  '/web-site/*',
  '/rewards-site/*',
  '/foundation-site/*',
  '/disclaimer/*',
  '/v4/terms/*',
  '/v5/terms/*',
];

/** The chain's web sites as far as the app leads there. */
export function webSites(app: FastifyInstance) {
  for (const path of paths) {
    app.get<{ Params: { '*'?: string } }>(path, ({ params }, reply) => {
      const { title, text } = pages[params['*']?.split('/').at(-1) ?? ''] ?? home;
      return sendPage(reply, {
        title,
        body: html`<main><div class="card"><h1>${title}</h1><p>${text}</p></div></main>`,
      });
    });
  }
}
