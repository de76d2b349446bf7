import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

// The least that an app built with the same versions can be.
registerRootComponent(() => (
  <View>
    <Text>Hello</Text>
  </View>
));
