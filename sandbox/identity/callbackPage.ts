import { html, Markup } from '../pages/html';
import type { Page } from '../pages/page';

const script = new Markup(`<script>
const { code, state, error, error_description } = Object.fromEntries(new URLSearchParams(location.search));
const app = opener ?? (parent === window ? null : parent);
app?.postMessage({ source: 'ruvo-identity', code, state, error, error_description }, location.origin);
// The app takes the page away at once: nobody could read the text.
if (app) document.body.replaceChildren();
if (opener) close();
</script>`);

/** Hands what came to the app's window, and only to a page of this origin. */
export const callbackPage: Page = {
  title: 'Back to Ruvo',
  body: html`<main><p role="status">You can close this window and go back to the app.</p></main>${script}`,
};
