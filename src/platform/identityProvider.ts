import { openAuthSessionAsync } from 'expo-web-browser';
import { awaitedLinks } from './awaitedLinks';
import { cancelled, createCodeFlow, type IdentityProvider, type PageOptions, type ProviderSettings } from './codeFlow';
import { secureStorage } from './secureStorage';

export type { LogInPage, ProviderTokens } from './codeFlow';
export { IdentityError } from './codeFlow';

/** Where pages of others lead back to the app. */
export const REDIRECT_URI = 'ruvoapp://callback';

/** Shares no cookies with the phone's browser where the phone allows that. */
export async function showPage(url: string, redirectUri: string, { onShown, endsWhenLeft }: PageOptions = {}) {
  onShown?.();
  const options = { preferEphemeralSession: true, createTask: !endsWhenLeft };
  const result = await openAuthSessionAsync(url, redirectUri, options);
  if (result.type !== 'success') throw cancelled();
  return result.url;
}

export function createIdentityProvider(settings: ProviderSettings): IdentityProvider {
  const { takeLateAnswer, ...flow } = createCodeFlow(settings, REDIRECT_URI, showPage, secureStorage);
  return {
    ...flow,
    // On Android any return to the app ends the session above, though the log-in page stays open and may still be finished.
    onLateAnswer: listener =>
      awaitedLinks.add(url => {
        const isAnswer = takeLateAnswer(url);
        if (isAnswer) listener();
        return isAnswer;
      }),
    clearSession: async () => {
      const query = new URLSearchParams({ client_id: settings.clientId, returnTo: REDIRECT_URI });
      // Within the app's own task. In the pages' one Android would show a page that was left open, and not this one.
      await openAuthSessionAsync(`${settings.host}/v2/logout?${query}`, REDIRECT_URI, { createTask: false });
    },
  };
}
