import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { IconButton } from '../buttons/IconButton';

/** The display's own way out of a dialog or sheet that asks for one. */
export const DismissButton = ({ color = colors.heavyMetal, onPress }: { color?: string; onPress: () => void }) => (
  <View style={styles.corner}>
    <IconButton
      source="close"
      color={color}
      pressedColor={colors.gray}
      accessibilityLabel="Close"
      testID="modal_dismiss_bttn"
      onPress={onPress}
      style={styles.touch}
    />
  </View>
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 9, right: 9 },
  touch: { width: 44, height: 44 },
});
