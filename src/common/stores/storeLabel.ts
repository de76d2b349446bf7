import { removeLeadingZeros } from '#/foundation/commonUtils';

/** "RUVO #8186"; empty without a number. */
export const storeLabel = (storeNumber?: string | null) =>
  storeNumber ? `RUVO #${removeLeadingZeros(storeNumber)}` : '';
