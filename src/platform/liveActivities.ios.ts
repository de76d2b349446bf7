/*
 * Joins the shared order bookkeeping to expo-live-activity. Each call to the phone goes through
 * `attempt`, so one that throws gives undefined and the change around it still writes its list.
 */
import { addActivityTokenListener, startActivity, stopActivity, updateActivity } from 'expo-live-activity';
import { createLiveActivities, type LiveActivities } from './orderActivities';

const LOOK = { backgroundColor: '#FFFFFF', titleColor: '#BD2C33', subtitleColor: '#333333' };

/** The phone's owner can switch them off or swipe one away, and an old iPhone has none, as Expo Go. */
function attempt<Result>(act: () => Result) {
  try {
    return act();
  } catch {
    return undefined;
  }
}

const { findOrderId, ...activities } = createLiveActivities({
  // An empty id counts as none, too: the order is then not stored as running.
  start: face => attempt(() => startActivity(face, LOOK)) || undefined,
  update: (activityId, face) => attempt(() => updateActivity(activityId, face)),
  stop: (activityId, face) => attempt(() => stopActivity(activityId, face)),
});

export const liveActivities: LiveActivities | undefined = {
  ...activities,
  onPushToken(listener) {
    const subscription = attempt(() =>
      addActivityTokenListener(async ({ activityID: activityId, activityPushToken: pushToken }) => {
        // Waits for changes under way, so a token that comes while its activity is still being
        // stored finds its order.
        const orderId = await findOrderId(activityId);
        if (orderId) listener({ activityId, orderId, pushToken });
      }),
    );
    return { remove: () => subscription?.remove() };
  },
};
