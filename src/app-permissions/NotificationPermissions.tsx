import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsInFront } from '#/common/hooks/useIsInFront';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { LocalImage } from '#/common/pictures/LocalImage';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { popAction } from '#/router/actions';
import type { Whereabouts } from '#/router/types';
import { trackPermission } from '#/state/analytics/app';
import { NOTIFICATION_PERMISSION_SCREEN } from '#/state/analytics/screenNames';
import { useAppDispatch } from '#/state/hooks';
import { registerForNotifications } from '#/state/services/messages/pushNotifications';
import { ExplainPage } from './ExplainPage';
import bell from './images/notifications.png';

/** Comes once, before the phone asks whether messages may come. What follows from the answer is heard where it is told. */
export function NotificationPermissionsScreen({ navigation }: { navigation: Whereabouts }) {
  const dispatch = useAppDispatch();
  useScreenBack(navigation, () => {});
  const [hasAnswered, setHasAnswered] = useState(false);
  // A link may have opened a page beneath it or, while the phone asked, above.
  const isDone = useIsInFront(navigation) && hasAnswered;
  useEffect(() => {
    if (isDone) dispatch(popAction());
  }, [dispatch, isDone]);

  async function next() {
    trackPermission('notifications_permissions', {
      notifications_permissions: 'ok',
      app_screen_view: NOTIFICATION_PERMISSION_SCREEN,
    });
    await registerForNotifications();
    setHasAnswered(true);
  }
  return (
    <ExplainPage main={{ text: 'Next', onPress: next, testID: 'notifications_permission_ok_btn' }}>
      <Text style={styles.title} accessibilityRole="header">
        {'Enable \nNotifications'}
      </Text>
      <LocalImage source={bell} style={styles.picture} aria-hidden />
      <Text style={styles.text}>Don't miss updates on order status, rewards, special promotions and discounts!</Text>
    </ExplainPage>
  );
}

const styles = StyleSheet.create({
  title: { ...textStyles.display, textAlign: 'center' },
  picture: { width: 240, height: 240 },
  text: { ...textStyles.body, textAlign: 'center' },
});
