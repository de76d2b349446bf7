import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { TextButton } from '#/common/buttons/TextButton';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { requestPushPermission, showNote } from '#/platform/push';
import { GeofenceManager } from '#/state/services/messages/geofenceManager';
import { CreateFence } from './CreateFence';
import { DeveloperPage, tell } from './DeveloperPage';

type Fence = ReturnType<typeof GeofenceManager.listGeofences>[number];

const FENCES = 'Geofences';
const NOTES = 'Notifications';

const tools: { text: string; press: () => Promise<void> }[] = [
  {
    text: 'Upgrade to Always',
    press: () =>
      tell(
        'Location',
        GeofenceManager.upgradeToAlwaysAuthorization,
        'Requested “Always” location permission.',
        'Failed to request “Always” permission.',
      ),
  },
  {
    text: 'Enable Local Notifications',
    press: () =>
      tell(
        NOTES,
        requestPushPermission,
        'Local notifications enabled (permissions requested).',
        'Failed to enable notifications.',
      ),
  },
  {
    text: 'Trigger Local Notification',
    press: () =>
      tell(
        NOTES,
        () => showNote({ title: 'Local Test Notification', body: 'Fired locally 🎯' }),
        'Local notification posted (check the banner when app is backgrounded).',
        'Failed to post local notification.',
      ),
  },
  {
    text: 'Remove All',
    press: () =>
      tell(FENCES, GeofenceManager.removeAllGeofences, 'All geofences removed.', 'Failed to remove all geofences.'),
  },
];

const FenceRow = ({ fence, onDelete }: { fence: Fence; onDelete: () => void }) => (
  <View style={styles.fence}>
    <Text style={textStyles.heading}>{fence.id}</Text>
    <Text style={textStyles.small}>
      {`lat ${fence.latitude.toFixed(5)}  lon ${fence.longitude.toFixed(5)}  r=${fence.radius}m`}
    </Text>
    <TextButton onPress={onDelete} testID={`delete_${fence.id}`}>
      Delete
    </TextButton>
  </View>
);

/** For developers: the fences that are set, and others to try. */
export function ActiveFencesScreen() {
  const [isCreating, setIsCreating] = useState(false);
  const [fences, setFences] = useState(GeofenceManager.listGeofences);
  const refresh = () => setFences(GeofenceManager.listGeofences());

  function show(creates: boolean) {
    setIsCreating(creates);
    refresh();
  }

  async function remove(id: string) {
    await tell(FENCES, () => GeofenceManager.removeFenceById(id), `Removed fence: ${id}`, 'Failed to remove fence.');
    refresh();
  }

  return (
    <DeveloperPage>
      <OutlinedButton onPress={() => show(false)}>GeoFence</OutlinedButton>
      <OutlinedButton onPress={() => show(true)}>Create Custom</OutlinedButton>
      {tools.map(({ text, press }) => (
        <OutlinedButton key={text} onPress={() => press().then(refresh)}>
          {text}
        </OutlinedButton>
      ))}
      {isCreating && <CreateFence onCreated={() => show(false)} />}
      {!isCreating && fences.length === 0 && <Text style={styles.empty}>No geofences</Text>}
      {!isCreating && fences.map(fence => <FenceRow key={fence.id} fence={fence} onDelete={() => remove(fence.id)} />)}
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
