import { sandboxSettings } from '../../settings';

const { RUVO_SANDBOX_HOST = '' } = process.env;

export default {
  expoConfig: { extra: { settings: sandboxSettings(RUVO_SANDBOX_HOST) } },
  getWebViewUserAgentAsync: async () => 'Ruvo in Node',
};
