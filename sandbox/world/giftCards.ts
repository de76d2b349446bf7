export const createGiftCards = () => ({});
