import { Pressable, StyleSheet, View } from 'react-native';
import { CardBrand } from '#/common/cards/CardBrand';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  type: string;
  name: string;
  expiry?: string;
  isExpired: boolean;
  onEdit?: () => void;
  onRemove: () => void;
};

type ActionProps = { text: string; card: string; onPress: () => void };

const RowAction = ({ text, card, onPress }: ActionProps) => (
  <Pressable
    style={styles.action}
    accessibilityRole="button"
    accessibilityLabel={`${text} ${card}`}
    onPress={onPress}
    testID={getTestID(`${text.toLowerCase()}_cc_bttn`)}
  >
    <Text style={styles.actionText}>{text}</Text>
  </Pressable>
);

/** One credit card, and what can be done with it. */
export const CardRow = ({ type, name, expiry, isExpired, onEdit, onRemove }: Props) => (
  <View style={styles.row}>
    <CardBrand type={type} />
    <View style={styles.facts}>
      <Text style={styles.name}>{name}</Text>
      {expiry && <Text style={[styles.expiry, isExpired && styles.expired]}>{expiry}</Text>}
    </View>
    <View style={styles.actions}>
      {onEdit && <RowAction text="EDIT" card={name} onPress={onEdit} />}
      <RowAction text="REMOVE" card={name} onPress={onRemove} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 68,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  // A long name needs this much; on small phones the actions then go below it.
  facts: { flexGrow: 1, flexShrink: 1, flexBasis: 130, marginLeft: 12, marginRight: 4, paddingVertical: 10 },
  actions: { flexDirection: 'row', marginLeft: 'auto' },
  name: { ...textStyles.body, ...font(Weights.Medium) },
  expiry: textStyles.small,
  expired: { color: colors.redDark },
  action: {
    minWidth: touchSize,
    height: touchSize,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  actionText: { ...textStyles.caption, color: colors.red },
});
