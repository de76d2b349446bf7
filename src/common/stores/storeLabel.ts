import { removeLeadingZeros } from '#/foundation/commonUtils';

/** "Ruvo #8186"; the chain's name alone without a number. */
export const nameStore = (storeNumber?: string | null) =>
  storeNumber ? `Ruvo #${removeLeadingZeros(storeNumber)}` : 'Ruvo';

/** "RUVO #8186"; empty without a number. */
export const storeLabel = (storeNumber?: string | null) => (storeNumber ? nameStore(storeNumber).toUpperCase() : '');
