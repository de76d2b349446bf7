import { requestPermission } from './permissions.web';

export const askForAdvertisingId = async (): Promise<string | undefined> =>
  (await requestPermission('tracking')) === 'granted' ? 'ruvo-browser-advertising-id' : undefined;
