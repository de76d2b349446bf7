import { openLink } from '../platform/links';

/** Opens the dialer. Where there is none, as on a tablet, nothing happens. */
export const callPhoneNumber = (number: string) => void openLink(`tel:${number}`).catch(() => {});
