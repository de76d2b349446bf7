export const createAdultOffers = () => ({});
