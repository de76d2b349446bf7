import { RUVO_SUPPORT_LINE } from '../foundation/constants';
import { getDigits } from '../foundation/formatters';
import { openLink } from '../platform/links';
import { phone } from '../platform/phone';

/** Opens the dialer. Where there is none, as on a tablet, nothing happens. */
export const callPhoneNumber = (number: string) => void openLink(`tel:${number}`).catch(() => {});

/** An iPhone asks first, and comes back to the app after the call. */
export const callRuvoSupportCenter = (number: string): Promise<void> =>
  openLink(`${phone.os === 'ios' ? 'telprompt' : 'tel'}:${number}`).catch(() => {});

export const callRuvoSupportDeepLink = () => callRuvoSupportCenter(getDigits(RUVO_SUPPORT_LINE));
