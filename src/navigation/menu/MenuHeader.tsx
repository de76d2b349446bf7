import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { Logo } from '#/common/pictures/Logo';
import { colors } from '#/foundation/colors';
import { getExpectedNumberOfLinesInText, getTestID } from '#/foundation/commonUtils';
import { getDeviceWidth } from '#/foundation/layout';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

export const FULL_NAME_FONT_SIZE = 22;
export const FULL_NAME_FONT_CONSTANT = 1.6;
export const FULL_NAME_CONTAINER_MARGIN = 90;

const fitsOneLine = (name: string) =>
  getExpectedNumberOfLinesInText(
    name,
    FULL_NAME_FONT_SIZE,
    FULL_NAME_FONT_CONSTANT,
    getDeviceWidth() - FULL_NAME_CONTAINER_MARGIN,
  ) <= 1;

type Props = { name: string; onClose: () => void };

/** Lies beneath the status bar. A long name gets a second line, and the header the room for it. */
export function MenuHeader({ name, onClose }: Props) {
  const isLong = !fitsOneLine(name);
  return (
    <View style={[styles.header, isLong && styles.high]}>
      <View testID={getTestID('application_menu_tulve_img')}>
        <Logo height={34} color={colors.white} />
      </View>
      <View style={[styles.nameBox, isLong && styles.highNameBox]}>
        <Text style={[styles.name, isLong && styles.longName]} numberOfLines={isLong ? 2 : 1}>
          {name}
        </Text>
      </View>
      <Pressable
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
        hitSlop={12}
        accessibilityRole="button"
        accessibilityLabel="Close"
        onPress={onClose}
        testID={getTestID('application_menu_close_button')}
      >
        <Icon name="close" color={colors.white} size={26} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    height: 137,
    paddingHorizontal: sideMargin,
    paddingBottom: 10,
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    backgroundColor: colors.red,
  },
  high: { height: 152 },
  nameBox: { height: 34, paddingTop: 4, marginRight: FULL_NAME_CONTAINER_MARGIN - 40 },
  highNameBox: { height: 52 },
  name: { ...textStyles.title, fontSize: FULL_NAME_FONT_SIZE, color: colors.white },
  longName: { lineHeight: 24 },
  close: {
    position: 'absolute',
    right: 10,
    bottom: 46,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.8 },
});
