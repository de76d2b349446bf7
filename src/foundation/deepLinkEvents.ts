import { createListeners } from '#/platform/listeners';
import type { DeeplinkPath } from './commonUtils';

/** Something in the app leads to where an opened link would. */
export const deepLinkEvents = createListeners<[DeeplinkPath]>();
