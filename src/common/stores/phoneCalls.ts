import { RUVO_SUPPORT_LINE } from '#/foundation/constants';
import { getDigits } from '#/foundation/formatters';
import { dial } from '#/platform/dialer';
import { openLink } from '#/platform/links';

/** Opens the dialer. Where there is none, as on a tablet, nothing happens. */
export const callPhoneNumber = (number: string) => void openLink(`tel:${number}`).catch(() => {});

export const callRuvoSupportCenter = (number: string): Promise<void> => dial(number).catch(() => {});

export const callRuvoSupportDeepLink = () => callRuvoSupportCenter(getDigits(RUVO_SUPPORT_LINE));
