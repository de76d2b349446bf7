import { type ReactNode, useId } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTestID } from '#/foundation/commonUtils';
import { backId } from '#/platform/secondTap';

type Props = {
  name: string;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  children: ReactNode;
};

/** The touch area of a picture in a header: as high as the header, and wide enough for a thumb. */
export function HeaderControl({ name, onPress, testID, style, disabled, children }: Props) {
  const id = useId();
  return (
    <Pressable
      id={name === 'Back' ? backId(id) : undefined}
      style={styles.touch}
      accessibilityRole="button"
      accessibilityLabel={name}
      disabled={disabled}
      onPress={onPress}
      testID={getTestID(testID)}
    >
      <View style={[styles.box, style]}>{children}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touch: { alignSelf: 'stretch', minHeight: 44, minWidth: 44 },
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 14 },
});
