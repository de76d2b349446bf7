import { html, Markup } from '../pages/html';
import type { Page } from '../pages/page';
import { DEMO_PASSWORD } from '../world/accounts';
import { pageStyle } from './pageStyle';
import { PASSWORD_CONNECTION, type SocialProvider, socialProviders } from './socialProviders';

export type Query = Record<string, string | undefined>;

/**
 * A problem means that the form came back: it brings up the red box, marks both fields invalid and
 * moves the focus.
 */
type FormPage = { query: Query; email?: string; problem?: string };

/**
 * Changes win over the query, and undefined or empty values drop out, which is how a parameter is
 * removed. A query of connection=apple and state=x, changed by { connection: undefined }, gives
 * /authorize?state=x.
 */
const withQuery = (query: Query, changes: Query, path = '/authorize') => {
  const entries = Object.entries({ ...query, ...changes }).filter((entry): entry is [string, string] => !!entry[1]);
  return `${path}?${new URLSearchParams(entries)}`;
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

/**
 * One script serves every hosted page, so it looks for optional elements with ?. and skips those a
 * page lacks. Revealing the password changes only the button's first text node, from Show to Hide,
 * and leaves the unseen word after it alone. The fill button's data attributes must be named after
 * input ids: data-code="..." goes into the input with the id code. Submitting disables the button
 * against a second tap, and pageshow enables it again, because a browser may bring the page back
 * from its cache just as it was left.
 */
const script = new Markup(`<script>
const byId = id => document.getElementById(id);
byId('reveal')?.addEventListener('click', ({ currentTarget }) => {
  const isHidden = byId('password').type === 'password';
  byId('password').type = isHidden ? 'text' : 'password';
  currentTarget.firstChild.data = isHidden ? 'Hide' : 'Show';
});
byId('fill')?.addEventListener('click', ({ currentTarget }) => {
  for (const [name, value] of Object.entries(currentTarget.dataset)) byId(name).value = value;
  byId('submit').focus();
});
document.querySelector('form')?.addEventListener('submit', () => { byId('submit').disabled = true; });
addEventListener('pageshow', () => { if (byId('submit')) byId('submit').disabled = false; });
addEventListener('keydown', ({ key }) => { if (key === 'Escape') byId('close').click(); });
</script>`);

/**
 * Refers to the id in problemBox, so it may be used only where that box is rendered.
 */
const wrong = new Markup('aria-invalid="true" aria-describedby="problem"');
const first = new Markup('autofocus');

/**
 * Exactly one field takes the focus: the email on a fresh form, the password after a problem, when
 * the address is filled in already.
 */
const emailField = ({ email, problem }: FormPage) => html`
<div class="field">
  <label for="email">Email</label>
  <input id="email" name="email" type="email" value="${email}" data-testid="login_email" required autocomplete="username"
    autocapitalize="none" spellcheck="false" ${problem ? wrong : first}>
</div>`;

/**
 * The autocomplete value tells password managers whether to fill in a kept password or to offer a
 * new one. The reveal button needs type="button", since a plain button in a form would submit it.
 */
const passwordField = ({ problem }: FormPage, autocomplete: string, hint?: string) => html`
<div class="field">
  <label for="password">Password ${hint && html`<span class="quiet small">${hint}</span>`}</label>
  <input id="password" name="password" type="password" data-testid="login_password" required
    autocomplete="${autocomplete}" ${problem && [wrong, ' ', first]}>
  <button id="reveal" class="reveal" type="button">Show<span class="unseen"> password</span></button>
</div>`;

const problemBox = (problem?: string) =>
  problem && html`<p id="problem" class="problem" role="alert" data-testid="login_problem">${problem}</p>`;

const submitButton = (text: string) =>
  html`<button id="submit" class="main" type="submit" data-testid="login_submit">${text}</button>`;

/**
 * Its data attributes match the ids of the two inputs on the sign-in page, which is what the
 * script's fill handler relies on.
 */
const demoHint = html`
<aside class="card demo small">
  <p>This is a sandbox: <b>ann@example.com</b> with the password <b>${DEMO_PASSWORD}</b> signs in.</p>
  <button id="fill" type="button" data-email="ann@example.com" data-password="${DEMO_PASSWORD}">Fill in</button>
</aside>`;

/**
 * Gives false, and so no list, when the request names the password connection. A request without a
 * connection does get the list.
 */
const otherProviders = (query: Query) =>
  query.connection !== PASSWORD_CONNECTION &&
  html`
<nav aria-label="Other ways to sign in">
  <p class="quiet small other-way">or go on with</p>
  <div class="others">
    ${socialProviders.map(
      ({ connection, name }) =>
        html`<a href="${withQuery(query, { connection })}" data-testid="login_${name.toLowerCase()}">${name}</a>`,
    )}
  </div>
</nav>`;

/**
 * The script comes last in the body, so the elements it looks up exist by the time it runs.
 */
const hostedPage = (title: string, query: Query, content: Markup): Page => ({
  title,
  style: pageStyle,
  body: html`<main>${header(query)}${content}</main>${script}`,
});

/**
 * The form has no action, so the browser posts to the address it is on, query included. That is
 * how the authorize parameters come back with the password.
 */
export const logInPage = (page: FormPage) =>
  hostedPage(
    'Sign in to Ruvo',
    page.query,
    html`
${welcome('Good to see you', 'Sign in to order ahead and collect points.', 'coffee')}
<form class="card" method="post">
  ${problemBox(page.problem)}
  ${emailField(page)}
  ${passwordField(page, 'current-password')}
  ${submitButton('Sign In')}
</form>
${demoHint}
${otherProviders(page.query)}
<p class="other-way"><a href="${withQuery(page.query, {}, '/forgot-password')}">Forgot password?</a></p>
<p class="other-way">New to Ruvo? <a href="${withQuery(page.query, { screen_hint: 'signup' })}">Create an account</a></p>`,
  );

/**
 * Works like the sign-in page, but screen_hint leads the other way and there is no demo account to
 * fill in.
 */
export const signUpPage = (page: FormPage) =>
  hostedPage(
    'Create a Ruvo account',
    page.query,
    html`
${welcome('Welcome to Ruvo', 'An email address and a password are all it takes.', 'bagel')}
<form class="card" method="post">
  ${problemBox(page.problem)}
  ${emailField(page)}
  ${passwordField(page, 'new-password', 'at least 8 characters')}
  ${submitButton('Create Account')}
</form>
${otherProviders(page.query)}
<p class="other-way">Been here before? <a href="${withQuery(page.query, { screen_hint: 'login' })}">Sign in</a></p>`,
  );

/**
 * The ticket travels in a hidden field and tells the server whose sign-in the code completes.
 * Without a code there is no sandbox hint, and the rest of the page stays the same.
 */
type CodePage = { query: Query; ticket: string; email: string; code?: string; problem?: string };

/** What a stolen password doesn't open. */
export const codePage = ({ query, ticket, email, code, problem }: CodePage) =>
  hostedPage(
    'Verify that it’s you',
    query,
    html`
${welcome('Verify that it’s you', `We sent a code to ${email}.`, 'coffee')}
<form class="card" method="post">
  ${problemBox(problem)}
  <input name="ticket" type="hidden" value="${ticket}">
  <div class="field">
    <label for="code">Code</label>
    <input id="code" name="code" data-testid="login_code" required inputmode="numeric" autocomplete="one-time-code"
      maxlength="6" ${problem && [wrong, ' ']}${first}>
  </div>
  ${submitButton('Continue')}
</form>
${
  code &&
  html`
<aside class="card demo small">
  <p>This is a sandbox: the code is <b>${code}</b>.</p>
  <button id="fill" type="button" data-code="${code}">Fill in</button>
</aside>`
}
<p class="other-way">No letter? <a href="${withQuery(query, {})}">Sign in again</a></p>`,
  );

/** Stands in for the page of another provider. */
export const socialPage = (query: Query, { name, person }: SocialProvider) =>
  hostedPage(
    `Sign in with ${name}`,
    query,
    html`
${welcome(`Sign in with ${name}`, `The sandbox plays ${name} here.`, 'store')}
<form class="card" method="post">
  <div><h2>${person.name}</h2><p class="quiet">${person.email}</p></div>
  ${submitButton(`Continue as ${person.name.split(' ')[0]}`)}
</form>
<p class="other-way"><a href="${withQuery(query, { connection: undefined })}">Sign in another way</a></p>`,
  );
