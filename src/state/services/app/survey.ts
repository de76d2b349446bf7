/*
 * Shows a feedback form over the app, tracks the visit, and on iOS may go on to ask for a rating
 * in the store. The rating given in the form comes back in the redirect address and decides, with
 * the date and version kept from the last prompt, whether to ask.
 */
import { API_HOST_MG, APP_VERSION, FEEDBACK_FORM_URL } from '#/foundation/config';
import { CONTENT_TYPE, PlainLocalStorage } from '#/foundation/constants';
import { APPLICATION_ERROR, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { DateTime } from '#/foundation/dates';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { askForRating } from '#/platform/appRating';
import { REDIRECT_URI, showPage } from '#/platform/identityProvider';
import { phone } from '#/platform/phone';
import { trackAppRatingModal, trackSurveyInteraction } from '#/state/analytics/app';
import { APP_RATING_PROMPTED, APP_RATING_SUCCESS, HOME_SCREEN } from '#/state/analytics/vocabulary';
import { postWithAuthorization } from '#/state/services/apiClient';

const DAY_MS = 24 * 60 * 60 * 1000;
/**
 * More than this many whole days must have passed, so 123 is the first count that allows another
 * prompt.
 */
const MOST_DAYS_WITHOUT = 122;
const GOOD_RATING = 4;

const { LAST_RATING_PROMPT_DATE_IOS: DATE, LAST_RATING_PROMPT_APP_VERSION: VERSION } = PlainLocalStorage;

export const trackSurveyViewed = (formId: string) =>
  postWithAuthorization({
    url: `${API_HOST_MG}/survey/${encodeURIComponent(formId)}/track`,
    headers: { 'Content-Type': CONTENT_TYPE },
    body: { viewDate: new DateTime(Date.now()).format() },
  });

const leaveMark = (message: string) => captureSentryBreadcrumb(message, APPLICATION_ERROR);

/** Who likes the app is asked to say so in the store: once a version, and not too often. */
export async function shouldPromptRating(rating: number) {
  // Written as a negation so that NaN, from a rating that isn't a number, is turned away too.
  if (!(rating >= GOOD_RATING)) return false;
  const [date, version] = [await getPlainItem<string>(DATE), await getPlainItem<string>(VERSION)];
  // If either mark is missing, the last prompt is treated as if it hadn't happened.
  if (!date || !version) return true;
  if (version === APP_VERSION) {
    leaveMark(`Already prompted review of installed version: ${version}`);
    return false;
  }
  // Rounded down: 122.9 days count as 122 and are too few. A date that can't be parsed gives NaN,
  // which also ends in false.
  const days = Math.floor((Date.now() - Date.parse(date)) / DAY_MS);
  if (days > MOST_DAYS_WITHOUT) return true;
  leaveMark(`Too few days since last rating prompt: ${days}`);
  return false;
}

async function rateApp() {
  trackAppRatingModal({ app_screen_view: APP_RATING_PROMPTED });
  // Both marks are stored before the store is asked, so a prompt that fails still counts for this
  // version.
  await setPlainItem(DATE, new Date().toISOString());
  await setPlainItem(VERSION, APP_VERSION);
  // Not awaited, so the survey is tracked as complete without waiting for the customer's answer.
  askForRating().then(
    () => trackAppRatingModal({ app_screen_view: APP_RATING_SUCCESS }),
    () => {},
  );
}

/** Answers with the rating that the form led back with; 0 when it was closed without one. */
async function showForm(formId: string, altCustomerId: string, onShown: () => void) {
  const query = new URLSearchParams({ altCustomerId, redirect_uri: REDIRECT_URI });
  const url = `${FEEDBACK_FORM_URL}/${encodeURIComponent(formId)}?${query}`;
  const options = { title: 'Feedback', onShown, endsWhenLeft: true };
  const answer = await showPage(url, REDIRECT_URI, options).catch(() => '');
  // An answer ending in '?rating=5' gives 5. An empty one has no query, so get returns null and
  // Number makes it 0.
  return Number(new URLSearchParams(answer.split('?')[1]).get('rating'));
}

/** Shows a form of the feedback service over the app. */
export async function showSurvey(formId: string, altCustomerId: string) {
  const survey = { survey_name: formId, app_screen_view: HOME_SCREEN };
  const rating = await showForm(formId, altCustomerId, () => trackSurveyInteraction({ ...survey, action: 'view' }));
  if (phone.os === 'ios' && (await shouldPromptRating(rating))) await rateApp();
  trackSurveyInteraction({ ...survey, action: 'complete' });
}
