/*
 * Draws a centred text button with a locating icon and leaves the press wholly to its caller;
 * StorePicker shows it on its welcome page while location services are off.
 */
import { StyleSheet } from 'react-native';
import { font, Weights } from '#/foundation/fonts';
import { textStyles, touchSize } from '#/foundation/scale';
import { TextButtonWithIcon } from '../buttons/TextButtonWithIcon';

export const MyLocationButton = ({ onPress }: { onPress: () => void }) => (
  <TextButtonWithIcon
    source="locate"
    iconPosition="left"
    onPress={onPress}
    style={styles.button}
    contentStyle={styles.text}
    testID="ordering_use_my_current_location"
  >
    Use my current location
  </TextButtonWithIcon>
);

const styles = StyleSheet.create({
  button: { alignSelf: 'center', height: touchSize },
  text: { ...textStyles.body, ...font(Weights.SemiBold) },
});
