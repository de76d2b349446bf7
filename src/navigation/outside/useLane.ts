import { useEffect } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { RuvoAppState } from '#/foundation/constants';
import { liveActivities } from '#/platform/liveActivities';
import { registerLiveActivityPushTokenAction } from '#/state/actions/messages/notifications';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { GeofenceManager, isLaneWatched } from '#/state/services/messages/geofenceManager';

/** Nobody waits for these, and the next return tries again. */
async function lookAround() {
  try {
    // First, lest the phone still sees yesterday's car.
    await GeofenceManager.cleanupExpiredFences();
    await GeofenceManager.init();
  } catch {
    // Without its fences the lane asks for a name.
  }
}

/** Watches for the cars of the drive-through lane, and lets the chain move what the lock screen shows. */
export function useLane() {
  const dispatch = useAppDispatch();
  const isWatched = useAppSelector(({ session }) => isLaneWatched(session.preferences));
  const deviceId = useAppSelector(({ deviceSettings }) => deviceSettings.deviceUniqueId);
  const appState = useAppSelector(({ session }) => session.ruvoAppState);

  useEffect(() => {
    if (isWatched) lookAround();
  }, [isWatched]);

  // Meanwhile the car may have come, or the customer allowed more.
  useChange(appState, now => {
    if (isWatched && now === RuvoAppState.ACTIVE) lookAround();
  });

  useEffect(
    () =>
      liveActivities?.onPushToken(({ pushToken: liveActivityToken, ...activity }) =>
        dispatch(registerLiveActivityPushTokenAction({ ...activity, deviceId, liveActivityToken })),
      ).remove,
    [deviceId, dispatch],
  );
}
