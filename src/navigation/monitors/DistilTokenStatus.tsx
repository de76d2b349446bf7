/*
 * Fetches a new bot-defence token every thirty seconds and puts it into the store. While the app
 * isn't active the timer's ticks pass without a request.
 */
import { useInterval } from '#/common/hooks/useInterval';
import { IntervalRetryValue, RuvoAppState } from '#/foundation/constants';
import { updateDistilApiTokenSuccessAction } from '#/state/actions/app/botDefence';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getDistilToken } from '#/state/services/app/botDefence';

/** Renews the bot-defence token before it goes stale. Draws nothing. */
export function DistilTokenStatus() {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(state => state.session.ruvoAppState === RuvoAppState.ACTIVE);

  useInterval(async () => {
    if (!isActive) return;
    const fetched = await getDistilToken('STANDARD');
    // An invalid result is dropped, so it doesn't overwrite the token in the store.
    if (fetched.isValid) dispatch(updateDistilApiTokenSuccessAction(fetched.token));
  }, IntervalRetryValue.THIRTY_SECOND_INTERVAL);

  return null;
}
