import { colors } from '../../src/foundation/colors';
import { html, Markup } from '../pages/html';
import type { Page } from '../pages/page';
import { DEMO_PASSWORD } from '../world/accounts';
import { PASSWORD_CONNECTION, type SocialProvider, socialProviders } from './socialProviders';

export type Query = Record<string, string | undefined>;

type FormPage = { query: Query; email?: string; problem?: string };

const style = `
header { display: flex; align-items: center; justify-content: space-between; min-height: 48px; }
.brand { font-size: 26px; font-weight: 700; letter-spacing: -0.5px; color: ${colors.red}; }
.close { display: grid; place-items: center; width: 48px; height: 48px; margin-right: -12px; color: ${colors.tundora}; }
.close svg { width: 24px; height: 24px; }
.welcome { display: flex; align-items: center; gap: 16px; }
.welcome div { flex: 1; }
.welcome h1 { margin-bottom: 4px; }
.welcome img { width: 84px; height: 84px; border-radius: 24px; }
.unseen { position: absolute; clip-path: inset(50%); width: 1px; height: 1px; overflow: hidden; }
form { display: grid; gap: 16px; }
label { display: block; font-weight: 600; margin-bottom: 6px; }
label span { font-weight: 400; margin-left: 4px; }
.field { position: relative; }
input {
  width: 100%; height: 52px; padding: 0 16px; border: 1px solid ${colors.boulder}; border-radius: 12px;
  background: ${colors.white}; color: inherit; font: inherit;
}
input[name=password] { padding-right: 76px; }
input:focus-visible { outline-offset: -2px; }
[aria-invalid=true] { border: 2px solid ${colors.red}; }
button { min-height: 52px; border: 0; border-radius: 26px; font: inherit; font-weight: 600; cursor: pointer; }
.main { width: 100%; background: ${colors.red}; color: ${colors.white}; }
.main:active { background: ${colors.redDark}; }
.main:disabled { background: ${colors.darkGray}; cursor: default; }
.reveal {
  position: absolute; right: 4px; bottom: 4px; min-height: 44px; min-width: 64px; border-radius: 10px;
  background: none; color: ${colors.tundora};
}
.problem { padding: 12px 16px; border-radius: 12px; background: ${colors.faintPink}; color: ${colors.redDark}; font-weight: 600; }
.others { display: grid; grid-template-columns: repeat(3, 1fr); gap: 10px; margin-top: 12px; }
.others a {
  display: grid; place-items: center; min-height: 48px; border: 1px solid ${colors.separatorDark}; border-radius: 24px;
  background: ${colors.white}; color: ${colors.heavyMetal}; text-decoration: none;
}
.demo { display: flex; align-items: center; gap: 12px; border: 1px dashed ${colors.mediumGray}; box-shadow: none; padding: 12px 12px 12px 16px; }
.demo button { flex: none; min-height: 44px; padding: 0 16px; background: ${colors.platinum}; color: ${colors.heavyMetal}; }
.other-way { text-align: center; }
.other-way a { display: inline-block; padding: 12px 4px; }
`;

const withQuery = (query: Query, changes: Query) => {
  const entries = Object.entries({ ...query, ...changes }).filter((entry): entry is [string, string] => !!entry[1]);
  return `/authorize?${new URLSearchParams(entries)}`;
};

const header = (query: Query) => html`
<header>
  <span class="brand">Ruvo</span>
  <a class="close" id="close" href="${withQuery(query, { cancelled: 'true' })}" aria-label="Close" data-testid="login_close">
    <svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" aria-hidden="true">
      <path d="M6 6l12 12M18 6L6 18" />
    </svg>
  </a>
</header>`;

const welcome = (title: string, text: string, picture: string) => html`
<div class="welcome">
  <div><h1>${title}</h1><p class="quiet">${text}</p></div>
  <img src="/images/${picture}.png" alt="">
</div>`;

const script = new Markup(`<script>
const byId = id => document.getElementById(id);
byId('reveal')?.addEventListener('click', ({ currentTarget }) => {
  const isHidden = byId('password').type === 'password';
  byId('password').type = isHidden ? 'text' : 'password';
  currentTarget.firstChild.data = isHidden ? 'Hide' : 'Show';
});
byId('fill')?.addEventListener('click', ({ currentTarget }) => {
  byId('email').value = currentTarget.dataset.email;
  byId('password').value = currentTarget.dataset.password;
  byId('submit').focus();
});
document.querySelector('form')?.addEventListener('submit', () => { byId('submit').disabled = true; });
addEventListener('pageshow', () => { if (byId('submit')) byId('submit').disabled = false; });
addEventListener('keydown', ({ key }) => { if (key === 'Escape') byId('close').click(); });
</script>`);

const emailField = ({ email, problem }: FormPage) => html`
<div class="field">
  <label for="email">Email</label>
  <input id="email" name="email" type="email" value="${email}" data-testid="login_email" required autocomplete="username"
    autocapitalize="none" spellcheck="false" ${problem ? PROBLEM : AUTOFOCUS}>
</div>`;

const passwordField = ({ problem }: FormPage, autocomplete: string, hint?: string) => html`
<div class="field">
  <label for="password">Password ${hint && html`<span class="quiet small">${hint}</span>`}</label>
  <input id="password" name="password" type="password" data-testid="login_password" required
    autocomplete="${autocomplete}" ${problem ? new Markup(`${PROBLEM.text} ${AUTOFOCUS.text}`) : undefined}>
  <button id="reveal" class="reveal" type="button">Show<span class="unseen"> password</span></button>
</div>`;

const PROBLEM = new Markup('aria-invalid="true" aria-describedby="problem"');
const AUTOFOCUS = new Markup('autofocus');

const problemBox = (problem?: string) =>
  problem && html`<p id="problem" class="problem" role="alert" data-testid="login_problem">${problem}</p>`;

const submitButton = (text: string) =>
  html`<button id="submit" class="main" type="submit" data-testid="login_submit">${text}</button>`;

const demoHint = html`
<aside class="card demo small">
  <p>This is a sandbox: <b>ann@example.com</b> with the password <b>${DEMO_PASSWORD}</b> signs in.</p>
  <button id="fill" type="button" data-email="ann@example.com" data-password="${DEMO_PASSWORD}">Fill in</button>
</aside>`;

const otherProviders = (query: Query) => html`
<nav aria-label="Other ways to sign in">
  <p class="quiet small other-way">or go on with</p>
  <div class="others">
    ${socialProviders.map(
      ({ connection, name }) =>
        html`<a href="${withQuery(query, { connection })}" data-testid="login_${name.toLowerCase()}">${name}</a>`,
    )}
  </div>
</nav>`;

export const logInPage = (page: FormPage): Page => ({
  title: 'Sign in to Ruvo',
  style,
  body: html`<main>
${header(page.query)}
${welcome('Good to see you', 'Sign in to order ahead and collect points.', 'coffee')}
<form class="card" method="post">
  ${problemBox(page.problem)}
  ${emailField(page)}
  ${passwordField(page, 'current-password')}
  ${submitButton('Sign In')}
</form>
${demoHint}
${page.query.connection !== PASSWORD_CONNECTION && otherProviders(page.query)}
<p class="other-way">New to Ruvo? <a href="${withQuery(page.query, { screen_hint: 'signup' })}">Create an account</a></p>
</main>${script}`,
});

export const signUpPage = (page: FormPage): Page => ({
  title: 'Create a Ruvo account',
  style,
  body: html`<main>
${header(page.query)}
${welcome('Welcome to Ruvo', 'An email address and a password are all it takes.', 'bagel')}
<form class="card" method="post">
  ${problemBox(page.problem)}
  ${emailField(page)}
  ${passwordField(page, 'new-password', 'at least 8 characters')}
  ${submitButton('Create Account')}
</form>
${otherProviders(page.query)}
<p class="other-way">Been here before? <a href="${withQuery(page.query, { screen_hint: 'login' })}">Sign in</a></p>
</main>${script}`,
});

/** Stands in for the page of another provider. */
export const socialPage = (query: Query, { name, person }: SocialProvider): Page => ({
  title: `Sign in with ${name}`,
  style,
  body: html`<main>
${header(query)}
${welcome(`Sign in with ${name}`, `The sandbox plays ${name} here.`, 'store')}
<form class="card" method="post">
  <div><h2>${person.name}</h2><p class="quiet">${person.email}</p></div>
  ${submitButton(`Continue as ${person.name.split(' ')[0]}`)}
</form>
<p class="other-way"><a href="${withQuery(query, { connection: undefined })}">Sign in another way</a></p>
</main>${script}`,
});

/** Hands what came to the app's window, and only to a page of this origin. */
export const callbackPage: Page = {
  title: 'Back to Ruvo',
  body: html`<main><p role="status">You can close this window and go back to the app.</p></main>
${new Markup(`<script>
const { code, state, error, error_description } = Object.fromEntries(new URLSearchParams(location.search));
const app = opener ?? (parent === window ? null : parent);
app?.postMessage({ source: 'ruvo-identity', code, state, error, error_description }, location.origin);
if (opener) close();
</script>`)}`,
};
