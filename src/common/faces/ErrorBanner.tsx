/*
 * Draws a red strip with a picture and a message, but only for an error whose displayType is
 * BANNER. The outer view is drawn in every case, so spacing that a caller puts in style stays even
 * when there is no error.
 */
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getErrorMessage } from '#/foundation/errorMessages';
import { type ApiError, ErrorDisplayType } from '#/foundation/errors';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { IconName } from '../pictures/Icon';
import { Picture } from '../pictures/Picture';

type Props = {
  /**
   * May lack any field. Without a displayType nothing is shown, and a null or undefined
   * messageDescription gives way to the generic message; an empty string doesn't.
   */
  error?: Partial<ApiError> | null;
  /**
   * An icon's name or an image. Either is passed on with a white tint to stand out on the red.
   */
  imageSource?: IconName | ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
};

/** Shows an error that belongs to a part of the screen and stops nobody. */
export const ErrorBanner = ({ error, imageSource = 'alert', style }: Props) => (
  <View style={style}>
    {error?.displayType === ErrorDisplayType.BANNER && (
      <View style={styles.strip} accessibilityRole="alert">
        <Picture source={imageSource} tint={colors.white} />
        <Text style={styles.text}>{error.messageDescription ?? getErrorMessage('generic')}</Text>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: sideMargin,
    paddingVertical: 12,
    backgroundColor: colors.red,
  },
  text: { ...textStyles.small, flex: 1, marginLeft: 15, color: colors.white },
});
