import { sandboxSettings } from '../../settings';

const { RUVO_SANDBOX_HOST = '' } = process.env;

export default {
  // `expo-location.ts` beside this knows where the phone is.
  expoConfig: { extra: { settings: { ...sandboxSettings(RUVO_SANDBOX_HOST), PHONE_PLACE: undefined } } },
  getWebViewUserAgentAsync: async () => 'Ruvo in Node',
};
