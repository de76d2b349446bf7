import { StyleSheet, View } from 'react-native';
import { IDFAPromptScreen } from '#/app-permissions/IDFAPrompt';
import { NotificationPermissionsScreen } from '#/app-permissions/NotificationPermissions';
import { type FeatureSamples, shown } from '../samples';

/**
 * These are whole screens, so each gets a fixed height to lay itself out in while it sits among
 * other samples.
 */
const styles = StyleSheet.create({ page: { height: 640 } });

export const messageSamples: FeatureSamples = {
  title: 'Messages and permissions',
  samples: [
    {
      name: 'Before the phone asks about messages',
      draw: () => (
        <View style={styles.page}>
          <NotificationPermissionsScreen navigation={shown} />
        </View>
      ),
    },
    {
      name: 'Before an iPhone asks about tracking',
      draw: () => (
        <View style={styles.page}>
          <IDFAPromptScreen />
        </View>
      ),
    },
  ],
  opens: [],
};
