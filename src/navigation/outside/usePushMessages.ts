import { useEffect } from 'react';
import { useStable } from '#/common/hooks/useStable';
import { useTimers } from '#/common/hooks/useTimers';
import { DelayValue } from '#/foundation/constants';
import { API_CALL_CATEGORY, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { clearBadge } from '#/platform/push';
import { type NormalizedNotification, safeJsonParse } from '#/state/actions/messages/notificationRecord';
import {
  broadcastNotificationAction,
  setNotificationsDetailsAction,
  trackIterablePushNotificationOpenAction,
} from '#/state/actions/messages/notifications';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getInitialNotification, subscribeToNotificationEvents } from '#/state/services/messages/pushNotifications';

const leaveMark = (message: string) => captureSentryBreadcrumb(message, API_CALL_CATEGORY);

/** Deals with each push message, and first with the one that opened the app. */
export function usePushMessages() {
  const dispatch = useAppDispatch();
  const emailAddress = useAppSelector(state => state.home.emailAddress);
  const launched = useAppSelector(state => state.home.notificationDetails);
  const after = useTimers();

  /** The marketing service counts who opens what it sent. */
  const trackPushNotification = useStable(({ payload: { itbl } }: NormalizedNotification) => {
    if (!itbl) return;
    const sent = safeJsonParse(itbl);
    if (!sent) return leaveMark('notificationsHandler-Error-Iterable');
    const { campaignId, templateId, messageId } = sent;
    const email = emailAddress ?? '';
    dispatch(trackIterablePushNotificationOpenAction({ email, campaignId, templateId, messageId }));
  });

  const notificationsHandler = useStable((notification: NormalizedNotification) => {
    const { pushPayloadDetails, payload } = notification;
    if (payload.pushPayloadDetails && !pushPayloadDetails) return leaveMark('notificationsHandler-Error');
    dispatch(broadcastNotificationAction(notification));
    trackPushNotification(notification);
  });

  useEffect(() => {
    clearBadge().catch(() => {});
    // Nobody was signed in when a message started the app.
    getInitialNotification().then(notification => {
      if (notification) dispatch(setNotificationsDetailsAction(notification));
    });
  }, [dispatch]);

  useEffect(() => {
    if (!launched) return;
    dispatch(broadcastNotificationAction(launched));
    trackPushNotification(launched);
    dispatch(setNotificationsDetailsAction());
  }, [dispatch, launched, trackPushNotification]);

  useEffect(
    () =>
      subscribeToNotificationEvents(notification =>
        after(DelayValue.ONE_SECOND, () => notificationsHandler(notification)),
      ).remove,
    [after, notificationsHandler],
  );
}
