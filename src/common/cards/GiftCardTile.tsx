import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useRowPress } from '../hooks/debounce';
import { Icon } from '../pictures/Icon';

type Props = {
  /** A `GiftCardPicture`, a `CardBrand` or an icon. */
  picture: ReactNode;
  title: string;
  subtitle?: string;
  isLowBalance?: boolean;
  showBottomLine?: boolean;
  onPress: () => void;
  testID?: string;
};

/** A row that stands for a card, or for the way to a new one. */
export function GiftCardTile(props: Props) {
  const { picture, title, subtitle, isLowBalance = false, showBottomLine = true, testID } = props;
  const press = useRowPress(props.onPress);
  return (
    <Pressable
      style={[styles.tile, showBottomLine && styles.line]}
      accessibilityRole="button"
      onPress={press}
      testID={getTestID(testID)}
    >
      <View style={styles.picture}>{picture}</View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {subtitle ? <Text style={[styles.subtitle, isLowBalance && styles.low]}>{subtitle}</Text> : null}
      </View>
      <Icon name="next" size={22} color={colors.boulder} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap, padding: 16 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.separator },
  picture: { width: 46, alignItems: 'center' },
  texts: { flex: 1 },
  title: textStyles.heading,
  subtitle: textStyles.small,
  low: { color: colors.red },
});
