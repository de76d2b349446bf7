import { createListeners } from '#/platform/listeners';

/** The customer steps back from an item to the questions that have led to it. */
export const productGroupCustomizationExit = createListeners();
