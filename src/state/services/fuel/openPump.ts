// The pump that is being switched on: who closes the app before the answer comes doesn't know whether it is on.

import { ApiTimeout, FUEL_ACTIVATION_SCREEN_DEFAULT_TIMEOUT } from '#/foundation/constants';
import { trueNow } from '#/foundation/phoneClock';
import { forgetSent, recallSent, rememberSent } from '#/state/services/unanswered';

const NAME = 'pump';

/** A pump that nobody uses goes off by itself. */
const IS_OVER = ApiTimeout.THIRTY_SECONDS + FUEL_ACTIVATION_SCREEN_DEFAULT_TIMEOUT;

export const rememberPump = (pumpNumber: string) => rememberSent(NAME, { pumpNumber });

export const forgetPump = () => forgetSent(NAME);

/** The number of this customer's pump that may be on. It is given out once. */
export async function takeOpenPump(): Promise<string | undefined> {
  const open = await recallSent<{ pumpNumber: string }>(NAME);
  if (!open) return undefined;
  await forgetPump();
  return trueNow().ms - open.sentAt < IS_OVER ? open.pumpNumber : undefined;
}
