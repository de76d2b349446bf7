import {
  cancelled,
  createCodeFlow,
  IdentityError,
  type IdentityProvider,
  networkError,
  type PageOptions,
  type ProviderSettings,
} from './codeFlow';
import { onHardwareBack } from './hardwareBack';

export type { LogInPage, ProviderTokens } from './codeFlow';
export { IdentityError } from './codeFlow';

/** Where pages of others lead back to the app. */
export const REDIRECT_URI = `${globalThis.location?.origin}/authorize/callback`;

/** Nothing for the browser's own "no connection" page: no other page may look into it. */
function addressOf(frame: HTMLIFrameElement) {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

/** A server in trouble answers with a page that leads nowhere. */
const hasWayOut = ({ contentDocument }: HTMLIFrameElement) =>
  Boolean(contentDocument?.querySelector('form, a, button'));

/** For as long as there is no page, which has a way out of its own. */
function createCloseButton(sheet: HTMLDialogElement) {
  const button = document.createElement('button');
  button.type = 'button';
  button.textContent = '✕';
  button.setAttribute('aria-label', 'Close');
  const place = { position: 'absolute', top: '0', right: '8px', width: '48px', height: '48px' };
  Object.assign(button.style, place, { border: '0', background: 'none', fontSize: '20px', color: '#444' });
  button.addEventListener('click', () => sheet.close());
  return button;
}

function createSheet(url: string, title: string) {
  const sheet = document.createElement('dialog');
  sheet.setAttribute('aria-label', title);
  const frame = sheet.appendChild(document.createElement('iframe'));
  frame.title = title;
  frame.src = url;
  const whole = { boxSizing: 'border-box', width: '100%', height: '100%', border: '0', background: '#fff' };
  Object.assign(sheet.style, whole, { maxWidth: 'none', maxHeight: 'none', margin: '0', padding: '0' });
  Object.assign(frame.style, whole, { display: 'block' });
  const closeButton = sheet.appendChild(createCloseButton(sheet));
  return { sheet, frame, closeButton };
}

function rise(sheet: HTMLElement) {
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  sheet.animate({ transform: ['translateY(100%)', 'none'] }, { duration: 250, easing: 'ease-out' });
}

/** Lays the page over the app as a phone does with its browser, so that the app stays as it is beneath. */
export const showPage = (url: string, redirectUri: string, { title = 'Sign in', onShown }: PageOptions = {}) =>
  new Promise<string>((resolve, reject) => {
    const { sheet, frame, closeButton } = createSheet(url, title);
    const back = onHardwareBack(() => {
      sheet.close();
      return true;
    });
    // Closed by anything but an answer, as by Escape, it was cancelled.
    sheet.addEventListener('close', () => {
      back.remove();
      sheet.remove();
      reject(cancelled());
    });
    frame.addEventListener('load', () => {
      const address = addressOf(frame);
      if (!address) reject(networkError());
      else if (address.startsWith(redirectUri)) resolve(address);
      else if (hasWayOut(frame)) {
        closeButton.remove();
        onShown?.();
        return;
      } else reject(new IdentityError('a0.page.failed', 'The page failed'));
      sheet.close();
    });
    document.body.append(sheet);
    sheet.showModal();
    rise(sheet);
  });

export const createIdentityProvider = (settings: ProviderSettings): IdentityProvider => ({
  ...createCodeFlow(settings, REDIRECT_URI, showPage),
  // The page lies over the app here: once it is closed, nobody can finish on it.
  onLateAnswer: () => ({ remove() {} }),
  clearSession: async () => {
    await fetch(`${settings.host}/v2/logout`, { credentials: 'include' });
  },
});
