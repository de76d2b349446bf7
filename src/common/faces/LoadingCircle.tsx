/*
 * Centres the loading animation on a white disc: 104 within 154 leaves 25 on each side. Assistive
 * technology meets it as a progress bar named "Loading".
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { pillRadius } from '#/foundation/scale';
import { VectorAnimation } from '../pictures/VectorAnimation';

/** The app's sign of work in progress. */
export const LoadingCircle = () => (
  <View style={styles.circle} accessibilityRole="progressbar" accessibilityLabel="Loading">
    <VectorAnimation name="loading" size={104} />
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 154,
    height: 154,
    borderRadius: pillRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
