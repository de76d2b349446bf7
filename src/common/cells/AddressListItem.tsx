/*
 * Renders places found by a search as pressable rows, in two forms over one shared `Row`. A
 * business shows its name in stronger type above the rest of its address, a residence its whole
 * description as one text. Both take `item` out and hand the other props on, so press, test id and
 * spacing work alike.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { DELIVERY_VARIANT, STORE_SEARCH_VARIANT } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { PlacePrediction } from '#/state/actions/stores/placeSearch';
import { Icon } from '../pictures/Icon';

type Props = {
  item: PlacePrediction;
  /**
   * Used only for the test id, so rows need different numbers to be told apart there.
   */
  index: number;
  variant?: typeof DELIVERY_VARIANT | typeof STORE_SEARCH_VARIANT;
  onListItemPress: () => void;
};

/**
 * The children are put inside a `Text`, so the limit of five lines counts name and address
 * together.
 */
const Row = ({ index, variant = DELIVERY_VARIANT, onListItemPress, children }: Omit<Props, 'item'> & Lines) => (
  <Pressable
    style={({ pressed }) => [
      styles.row,
      variant === STORE_SEARCH_VARIANT && styles.inStoreSearch,
      pressed && styles.pressed,
    ]}
    accessibilityRole="button"
    onPress={onListItemPress}
    testID={getTestID(`results_list_bttn_${index}`)}
  >
    <Text style={styles.text} numberOfLines={5}>
      {children}
    </Text>
    <Icon name="next" size={18} color={colors.boulder} />
  </Pressable>
);

type Lines = { children: ReactNode };

/** A place that has a name of its own. */
export function BusinessAddressListItem({ item, ...row }: Props) {
  const { main_text, secondary_text } = item.structured_formatting;
  // Nested texts flow on as one, so the line break is what puts the address below the name.
  return (
    <Row {...row}>
      <Text style={styles.name}>{main_text}</Text>
      <Text>{`\n${secondary_text}`}</Text>
    </Row>
  );
}

export const ResidentialAddressListItem = ({ item, ...row }: Props) => <Row {...row}>{item.description}</Row>;

/**
 * `text` takes the width that the arrow leaves, so a long address wraps instead of pushing it out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 55,
    marginHorizontal: sideMargin,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  inStoreSearch: { paddingVertical: 12 },
  pressed: { backgroundColor: colors.whiteRock },
  text: { ...textStyles.body, flex: 1, marginRight: 10 },
  name: { ...font(Weights.SemiBold), color: colors.heavyMetal },
});
