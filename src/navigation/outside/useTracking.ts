import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { askForAdvertisingId } from '#/platform/tracking';
import { updateAdvertisingIdentifierIdAction } from '#/state/actions/app/deviceSettings';
import { useAppDispatch } from '#/state/hooks';
import { shouldPromptIDFA } from '#/state/services/messages/permissions';
import type { RootState } from '#/state/storeRef';
import { isUndecided } from './isUndecided';

/** Asks an iPhone's owner about tracking, and never on the day that asks about messages. */
export function useTracking() {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  useEffect(() => {
    const { session, deviceSettings } = getState();
    const isKnown = deviceSettings.advertisingIdentifierInfo !== undefined;
    if (isKnown || !shouldPromptIDFA()) return;
    const note = (id?: string) =>
      dispatch(
        updateAdvertisingIdentifierIdAction({
          advertisingIdentifier: id ?? '',
          isAdvertisingIdentifierAccessEnabled: id !== undefined,
        }),
      );
    const ask = async () => {
      if (!(await isUndecided(session.notificationsPermission))) note(await askForAdvertisingId());
    };
    ask().catch(() => note());
  }, [dispatch, getState]);
}
