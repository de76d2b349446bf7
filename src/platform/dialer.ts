import { openLink } from './links';
import { phone } from './phone';

/** An iPhone asks first, and comes back to the app after the call. */
export const dial = (number: string): Promise<void> =>
  openLink(`${phone.os === 'ios' ? 'telprompt' : 'tel'}:${number}`);
