import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/App';
import { configureNotificationBackgroundHandlers } from './src/state/services/messages/pushNotifications';

// A module loads when it is first named. The root comes first, and with it the store, whose epics hear all that follows.
const Root = App;

configureNotificationBackgroundHandlers();
AppRegistry.registerComponent('Ruvo', () => Root);
// Expo's own shells and the browser ask for the app under Expo's name.
registerRootComponent(Root);
