import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { TextButton } from '#/common/buttons/TextButton';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { requestPushPermission, showNote } from '#/platform/push';
import { GeofenceManager } from '#/state/services/messages/geofenceManager';
import { CreateFence } from './CreateFence';
import { DeveloperPage, type Tool, Toolbar, tell } from './DeveloperPage';

type Fence = Awaited<ReturnType<typeof GeofenceManager.listGeofences>>[number];

const phoneTools: readonly Tool[] = [
  {
    text: 'Upgrade to Always',
    press: () =>
      tell(GeofenceManager.upgradeToAlwaysAuthorization, {
        title: 'Location',
        success: 'Requested “Always” location permission.',
        failure: () => 'Failed to request “Always” permission.',
      }),
  },
  {
    text: 'Enable Local Notifications',
    press: () =>
      tell(requestPushPermission, {
        title: 'Notifications',
        success: 'Local notifications enabled (permissions requested).',
        failure: why => why || 'Failed to enable notifications.',
      }),
  },
  {
    text: 'Trigger Local Notification',
    press: () =>
      tell(() => showNote({ title: 'Local Test Notification', body: 'Fired locally 🎯' }), {
        title: 'Notifications',
        success: 'Local notification posted (check the banner when app is backgrounded).',
        failure: why => why || 'Failed to post local notification.',
      }),
  },
];

const FenceRow = ({ fence, onDelete }: { fence: Fence; onDelete: () => void }) => (
  <View style={styles.fence}>
    <Text style={textStyles.heading}>{fence.id}</Text>
    <Text style={textStyles.small}>
      {`lat ${fence.latitude.toFixed(5)}  lon ${fence.longitude.toFixed(5)}  r=${fence.radius}m`}
    </Text>
    <TextButton onPress={onDelete} accessibilityLabel={`Delete ${fence.id}`} testID={`delete_${fence.id}`}>
      Delete
    </TextButton>
  </View>
);

/** For developers: the fences that are set, and others to try. */
export function ActiveFencesScreen() {
  const [isCreating, setIsCreating] = useState(false);
  const [fences, setFences] = useState<readonly Fence[]>([]);
  const refresh = useCallback(() => GeofenceManager.listGeofences().then(setFences), []);
  useEffect(() => void refresh(), [refresh]);

  function showList() {
    setIsCreating(false);
    return refresh();
  }

  async function remove(act: () => Promise<void>, success: string, failure: string) {
    await tell(act, { title: 'Geofences', success, failure: () => failure });
    await refresh();
  }
  const removeAll = () =>
    remove(GeofenceManager.removeAllGeofences, 'All geofences removed.', 'Failed to remove all geofences.');
  const removeOne = (id: string) =>
    remove(() => GeofenceManager.removeFenceById(id), `Removed fence: ${id}`, 'Failed to remove fence.');

  return (
    <DeveloperPage>
      <Toolbar
        tools={[
          { text: 'GeoFence', press: showList, isOn: !isCreating },
          { text: 'Create Custom', press: () => setIsCreating(true), isOn: isCreating },
          { text: 'Refresh', press: refresh },
          ...phoneTools,
          { text: 'Remove All', press: removeAll, isWarning: true },
        ]}
      />
      {isCreating && <CreateFence onCreated={showList} />}
      {!isCreating && fences.length === 0 && <Text style={styles.empty}>No geofences</Text>}
      {!isCreating &&
        fences.map(fence => <FenceRow key={fence.id} fence={fence} onDelete={() => removeOne(fence.id)} />)}
    </DeveloperPage>
  );
}

ActiveFencesScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>GeoFences</ToolbarTitle>,
  headerLeft: <BackButton />,
  headerRight: <View />,
};

const styles = StyleSheet.create({
  fence: { gap: gap / 3, padding: gap, borderRadius: cardRadius, backgroundColor: colors.white },
  empty: { ...textStyles.body, textAlign: 'center' },
});
