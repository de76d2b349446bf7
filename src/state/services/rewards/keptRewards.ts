import { PlainLocalStorage } from '#/foundation/constants';
import { setDataLocallyEncrypted } from '#/foundation/localStorage';
import type { RewardsResponse } from '#/state/actions/rewards/rewards';
import { watchSignOut } from '#/state/services/api/identities';

let lastWrite: Promise<unknown> = Promise.resolve();

/** Keeps the rewards for when there is no network. Extras are of no use then. */
export function keepRewards({ extras, isBalanceOld, ...offline }: RewardsResponse) {
  const hasLeft = watchSignOut();
  const json = JSON.stringify(offline);
  lastWrite = lastWrite.then(() =>
    hasLeft() ? undefined : setDataLocallyEncrypted(PlainLocalStorage.LOCAL_REWARDS, json),
  );
}
