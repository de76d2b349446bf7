/*
 * Wraps a title, a body and optional extra style in one HTML document and sends it as a reply.
 * Titles go through html and are escaped, the body is Markup already, and the styles are marked as
 * Markup here, so they reach the browser unchanged.
 */
import type { FastifyReply } from 'fastify';
import { colors } from '../../src/foundation/colors';
import { html, Markup } from './html';

/**
 * The font addresses are those that pageFonts serves, so both must be registered on the same app;
 * otherwise the text falls back to system-ui.
 */
const style = `
@font-face { font-family: Asap; font-weight: 400; src: url(/fonts/Asap_400Regular.ttf); }
@font-face { font-family: Asap; font-weight: 600; src: url(/fonts/Asap_600SemiBold.ttf); }
@font-face { font-family: Asap; font-weight: 700; src: url(/fonts/Asap_700Bold.ttf); }
* { box-sizing: border-box; margin: 0; }
body {
  min-height: 100vh; padding: max(16px, env(safe-area-inset-top)) 20px max(24px, env(safe-area-inset-bottom));
  background: ${colors.concrete}; color: ${colors.heavyMetal}; font: 400 16px/24px Asap, system-ui, sans-serif;
}
main { max-width: 420px; margin: 0 auto; display: grid; gap: 16px; }
h1 { font-size: 28px; line-height: 34px; font-weight: 700; letter-spacing: -0.2px; }
h2 { font-size: 18px; line-height: 24px; font-weight: 600; }
a { color: ${colors.red}; font-weight: 600; }
:focus-visible { outline: 3px solid ${colors.Tropaz}; outline-offset: 2px; }
.card { background: ${colors.white}; border-radius: 16px; padding: 20px; box-shadow: 0 2px 12px ${colors.tileShadowColor}; }
.card :is(h1, h2) { margin-bottom: 4px; }
.card a { display: inline-block; padding: 10px 0; }
.quiet { color: ${colors.darkGray}; }
.small { font-size: 14px; line-height: 20px; }
`;

/**
 * The style is a plain string that is put in unescaped, so it has to be our own text, never a
 * visitor's.
 */
export type Page = { title: string; style?: string; body: Markup };

/**
 * A browser doesn't decode entities inside a style element, so escaped quotes would break the CSS.
 * The page's own style comes last and wins over shared rules of equal weight.
 */
const renderPage = (page: Page) =>
  html`<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>${page.title}</title>
<link rel="icon" href="data:,">
<style>${new Markup(style + (page.style ?? ''))}</style>
</head>
<body>${page.body}</body>
</html>`;

/** Only pages of this origin may frame it, so that nobody can lay their own over a log-in. */
export const sendPage = (reply: FastifyReply, page: Page, status = 200) =>
  reply
    .code(status)
    .type('text/html; charset=utf-8')
    .header('content-security-policy', "frame-ancestors 'self'")
    .send(renderPage(page).text);
