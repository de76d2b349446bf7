import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { TextButtonWithSwitch } from '#/common/buttons/TextButtonWithSwitch';
import { FormField } from '#/common/forms/FormField';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { cardRadius, gap } from '#/foundation/scale';
import { showAlert } from '#/platform/alert';
import { liveActivities } from '#/platform/liveActivities';
import type { LiveActivities } from '#/platform/orderActivities';
import { DeveloperPage, Toolbar, tell } from './DeveloperPage';

const SAMPLE = { title: 'Test in store', time: '12:55 AM', address: '12 Sample Street', name: 'Test' };

const DONE = { Start: 'Started.', Update: 'Updated.', End: 'Ended.', 'End all': 'All activities ended.' };
type Deed = keyof typeof DONE;

/** For developers: what an iPhone's lock screen says of an order, moved by hand. */
export function LiveActivitiesScreen() {
  const [isLane, setIsLane] = useState(false);
  const [orderId, setOrderId] = useState('999');
  const [message, setMessage] = useState('Head to Mobile Order Pickup to grab your order.');
  const id = orderId || '999';

  async function attempt(deed: Deed, act: (activities: LiveActivities) => Promise<void>) {
    if (!liveActivities) return showAlert('Live Activities', 'This feature is iOS-only.');
    const activities = liveActivities;
    const title = deed === 'End all' ? 'Live Activities' : 'Live Activity';
    await tell(() => act(activities), { title, success: DONE[deed], failure: why => `${deed} failed: ${why}` });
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
      <Toolbar
        tools={[
          { text: 'Start', press: () => attempt('Start', start) },
          { text: 'Update', press: () => attempt('Update', update) },
          { text: 'End', press: () => attempt('End', end), isWarning: true },
          { text: 'End All', press: () => attempt('End all', all => all.endAllActivities()), isWarning: true },
        ]}
      />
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
