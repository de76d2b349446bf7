import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { TextButtonWithSwitch } from '#/common/buttons/TextButtonWithSwitch';
import { FormField } from '#/common/forms/FormField';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { cardRadius, gap } from '#/foundation/scale';
import { showAlert } from '#/platform/alert';
import { liveActivities } from '#/platform/liveActivities';
import type { LiveActivities } from '#/platform/orderActivities';
import { DeveloperPage, tell } from './DeveloperPage';

const SAMPLE = { title: 'Test in store', time: '12:55 AM', address: '12 Sample Street', name: 'Test' };

/** For developers: what an iPhone's lock screen says of an order, moved by hand. */
export function LiveActivitiesScreen() {
  const [isLane, setIsLane] = useState(false);
  const [orderId, setOrderId] = useState('999');
  const [message, setMessage] = useState('Head to Mobile Order Pickup to grab your order.');
  const id = orderId || '999';

  async function attempt(success: string, act: (activities: LiveActivities) => Promise<void>) {
    const activities = liveActivities;
    if (!activities) return showAlert('Live Activities', 'This feature is iOS-only.');
    await tell('Live Activity', () => act(activities), success, 'Failed.');
  }

  const start = ({ startGorvane, startPickup }: LiveActivities) =>
    (isLane ? startGorvane : startPickup)({
      ...SAMPLE,
      orderId: id,
      message: message || 'Your order is being prepared.',
    });
  const ready = isLane ? 'Your Gorvane order is ready!' : 'Your order is ready! Pick it up now.';
  const update = ({ updateGorvane, updatePickup }: LiveActivities) =>
    (isLane ? updateGorvane : updatePickup)(id, message || ready, 'realId');
  const end = ({ endGorvane, endPickup }: LiveActivities) => (isLane ? endGorvane : endPickup)(id);

  return (
    <DeveloperPage>
      <View style={styles.form}>
        <TextButtonWithSwitch value={isLane} onValueChange={setIsLane} onPress={() => setIsLane(!isLane)}>
          {isLane ? 'Mode: Gorvane' : 'Mode: Pickup'}
        </TextButtonWithSwitch>
        <FormField label="Order ID" value={orderId} onEdit={setOrderId} autoCapitalize="none" testID="activity_order" />
        <FormField label="Message (white section)" value={message} onEdit={setMessage} isLast testID="activity_text" />
      </View>
      <OutlinedButton onPress={() => attempt('Started.', start)}>Start</OutlinedButton>
      <OutlinedButton onPress={() => attempt('Updated.', update)}>Update</OutlinedButton>
      <OutlinedButton onPress={() => attempt('Ended.', end)}>End</OutlinedButton>
      <OutlinedButton onPress={() => attempt('All activities ended.', all => all.endAllActivities())}>
        End All
      </OutlinedButton>
    </DeveloperPage>
  );
}

LiveActivitiesScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Live Activities</ToolbarTitle>,
  headerLeft: <BackButton />,
  headerRight: <View />,
};

const styles = StyleSheet.create({
  form: { gap, padding: gap, borderRadius: cardRadius, backgroundColor: colors.white },
});
