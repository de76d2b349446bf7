import { ScreenName } from '#/foundation/constants';
import type { Navigation } from '#/router/types';

const openers: readonly unknown[] = Object.values(ScreenName);
const isOpener = (from: unknown): from is ScreenName => openers.includes(from);

/** Where the customer set out to add a card. */
export function readOpener({ getParam }: Navigation): ScreenName | undefined {
  const from = getParam('from');
  return isOpener(from) ? from : undefined;
}
