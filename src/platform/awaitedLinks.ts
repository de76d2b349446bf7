import { createListeners } from './listeners';

/** For whoever waits for a certain link, and answers whether this is it. Nobody else hears of it then. */
export const awaitedLinks = createListeners<[url: string]>();
