/*
 * Plays the feedback service and holds what the app is to ask its customers. The form page sends
 * its fields to the answer page, which notes the rating in the world and sends the browser back to
 * the app. What to ask lives in one record of the world: a sandbox route sets it, and the app's
 * tracking call clears the survey.
 */
import type { FastifyInstance } from 'fastify';
import { colors } from '../../src/foundation/colors';
import { originOf } from '../addresses';
import { formStyle } from '../pages/formStyle';
import { html } from '../pages/html';
import { sendPage } from '../pages/page';
import { bodyWith } from '../schema';
import { requireCustomer } from './guards';

/**
 * The radio buttons are made transparent instead of being removed, so the keyboard still reaches
 * them; their labels show the choice and the focus.
 */
const style = `
fieldset { display: flex; gap: 4px; justify-content: space-between; border: 0; padding: 0; }
fieldset label {
  display: grid; place-items: center; flex: 0 1 48px; aspect-ratio: 1;
  border-radius: 24px; background: ${colors.concrete}; font-weight: 600; cursor: pointer;
}
fieldset label:has(:checked) { background: ${colors.red}; color: ${colors.white}; }
fieldset label:has(:focus-visible) { outline: 3px solid ${colors.Tropaz}; outline-offset: 2px; }
input[type=radio] { position: absolute; opacity: 0; }
${formStyle}.card .later { display: grid; place-items: center; min-height: 48px; }
`;

const ratings = [1, 2, 3, 4, 5];

type Visit = { redirect_uri?: string; rating?: string; words?: string };

/** Pages of the feedback service lead back to the app alone. */
const isApp = (address: string, origin: string) => address.startsWith('ruvoapp://') || address.startsWith(`${origin}/`);

/** The feedback service, and the chain's wish to know. */
export function questionRoutes(app: FastifyInstance) {
  app.post<{ Body: { donation?: boolean; survey?: string } }>(
    '/sandbox/questions',
    { schema: bodyWith({}, { donation: 'boolean', survey: 'string' }) },
    async ({ world: { questions }, body: { donation, survey } }) => {
      // A missing field keeps the old value, while false gets through ?? and switches the donation
      // off.
      questions.asksForDonation = donation ?? questions.asksForDonation;
      questions.surveyFormId = survey ?? questions.surveyFormId;
      return questions;
    },
  );

  app.post<{ Params: { formId: string } }>('/v6/survey/:formId/track', async request => {
    await requireCustomer(request);
    const { questions } = request.world;
    // A late report about an earlier form must not clear a survey that was set since.
    if (questions.surveyFormId === request.params.formId) questions.surveyFormId = undefined;
    return {};
  });

  app.get<{ Params: { formId: string }; Querystring: Visit }>('/feedback-forms/:formId', (request, reply) => {
    const { redirect_uri = '' } = request.query;
    // Fastify has decoded the id, so it is encoded again: a/b would otherwise become two path
    // segments.
    const path = `/feedback-forms/${encodeURIComponent(request.params.formId)}/answer`;
    // The form names no method and so sends a GET. Its fields replace the query of the action,
    // which is why the way back travels in a hidden field.
    return sendPage(reply, {
      title: 'How are we doing?',
      style,
      body: html`<main><div class="card"><h1>How are we doing?</h1><p class="quiet">5 is best. It takes ten seconds.</p>
<form action="${path}">
<input type="hidden" name="redirect_uri" value="${redirect_uri}">
<fieldset>${ratings.map(rating => html`<label><input type="radio" name="rating" value="${rating}" aria-label="${rating} of 5" required>${rating}</label>`)}</fieldset>
<textarea name="words" aria-label="Anything else?" placeholder="Anything else?"></textarea>
<button>Send</button>
<a class="later" href="${path}?${new URLSearchParams({ redirect_uri }).toString()}">Not now</a>
</form></div></main>`,
    });
  });

  app.get<{ Params: { formId: string }; Querystring: Visit }>('/feedback-forms/:formId/answer', (request, reply) => {
    const { redirect_uri = '', rating, words } = request.query;
    if (rating) request.world.questions.answers.push({ formId: request.params.formId, rating, words });
    if (!isApp(redirect_uri, originOf(request))) return reply.code(400).send();
    // A rating of 4 adds ?rating=4; without a rating nothing follows the question mark.
    return reply.redirect(`${redirect_uri}?${new URLSearchParams(rating ? { rating } : {})}`);
  });
}
