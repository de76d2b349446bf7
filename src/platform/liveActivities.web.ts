/*
 * Plays live activities in a browser: the shared bookkeeping stays, and what it starts, updates or
 * stops goes to the frame as an `activity` message. Unless the played phone is an iPhone, the
 * export is undefined.
 */
import { createLiveActivities, type LiveActivities } from './orderActivities';
import { phone } from './phone';
import { tellFrame } from './phoneFrame.web';

/** The phone drawn around the app has the lock screen. */
function createPlayedActivities(): LiveActivities {
  const { findOrderId, ...activities } = createLiveActivities({
    start(face) {
      const activityId = crypto.randomUUID();
      tellFrame('activity', { activityId, face });
      return activityId;
    },
    update: (activityId, face) => tellFrame('activity', { activityId, face }),
    // Goes without a face, which sets it apart from an update.
    stop: activityId => tellFrame('activity', { activityId }),
  });
  return { ...activities, onPushToken: () => ({ remove: () => {} }) };
}

export const liveActivities: LiveActivities | undefined = phone.os === 'ios' ? createPlayedActivities() : undefined;
