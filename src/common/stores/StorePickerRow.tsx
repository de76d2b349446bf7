/*
 * Draws one store as a card with two press areas: the body picks the store, and the icon beside it
 * asks for the way. Both hand back the whole store object, so a list can give all its rows the
 * same two handlers. The texts are derived from the store on each render, and what is unknown is
 * left out or stays blank. Only presses on the body drive the shrinking of the card and the tint
 * of its arrow.
 */
import { memo } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { cityLine } from '#/foundation/cityLine';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import type { LoosePosition } from '#/foundation/distance';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useShrinkAnimation } from '../buttons/shrinkOnPress';
import { cardStyles } from '../cells/cardStyles';
import { useButtonPress } from '../hooks/debounce';
import { Icon } from '../pictures/Icon';
import { Picture } from '../pictures/Picture';
import { StoreWay } from './StoreWay';
import { storeLabel } from './storeLabel';
import { toStartCase } from './storeTexts';

/**
 * A text may be null as well as missing, so the row checks for a usable value and not for
 * undefined alone.
 */
type Part = string | null;

/** What the picker has to know of a store, whoever sends it. */
export type PickerStore = {
  readonly storeNumber?: Part;
  readonly storeName?: Part;
  readonly address?: { streetAddress?: Part; city?: Part; state?: Part; zipcode?: Part } | null;
  readonly geoLocation?: LoosePosition;
  /** In miles. */
  readonly distance?: number;
  readonly locationDescription?: Part;
};

/**
 * Generic so that the handlers receive the caller's own store type, with fields that PickerStore
 * doesn't know.
 */
type Props<Store extends PickerStore> = {
  store: Store;
  shouldShowStoreNumber: boolean;
  onPress: (store: Store) => void;
  onDirectionPress: (store: Store) => void;
  testID?: string;
};

/**
 * Exported only through memo, which would lose the type parameter; the cast there restores it.
 * Since memo compares props by identity, a handler written inline by a parent would make the row
 * draw each time.
 */
function Row<Store extends PickerStore>(props: Props<Store>) {
  const { store, shouldShowStoreNumber } = props;
  const { address, distance, locationDescription } = store;
  const { scaleStyle, onPressIn, onPressOut, arrowTintColor } = useShrinkAnimation();
  // Calls the handler with the store and keeps the press event to itself. The directions button
  // below doesn't go through this hook.
  const press = useButtonPress(() => props.onPress(store));
  // With the preference on, number 00815 becomes "RUVO #815". An empty caption draws no line, so
  // the street moves up.
  const caption = shouldShowStoreNumber ? storeLabel(store.storeNumber) : address?.streetAddress;
  // The store says zipcode where cityLine expects zip. Larkmoor, KS and 67496 give "Larkmoor, KS
  // 67496".
  const town = address && cityLine({ city: address.city, state: address.state, zip: address.zipcode });

  return (
    <Animated.View style={[cardStyles.container, styles.card, scaleStyle]}>
      <Pressable
        style={styles.body}
        accessibilityRole="button"
        onPress={press}
        onPressIn={onPressIn}
        onPressOut={onPressOut}
        testID={getTestID(props.testID)}
      >
        <View style={styles.facts}>
          {caption ? (
            <Text style={styles.caption} numberOfLines={1}>
              {caption}
            </Text>
          ) : null}
          <Text style={styles.street}>{toStartCase(address?.streetAddress)}</Text>
          <Text style={styles.town}>{town}</Text>
          <StoreWay distance={distance} hint={locationDescription} />
        </View>
        <Picture source="next" size={20} tint={arrowTintColor} />
      </Pressable>
      <Pressable
        style={styles.directions}
        accessibilityRole="button"
        accessibilityLabel="Directions"
        onPress={() => props.onDirectionPress(store)}
      >
        <Icon name="directions" size={22} color={colors.red} />
      </Pressable>
    </Animated.View>
  );
}

/** One store to pick. The way to it stands beside, since a button can't hold another. */
export const StorePickerRow = memo(Row) as typeof Row;

/**
 * Because the row is reversed, the body comes first in the tree but stands on the right, with the
 * directions at the left edge. The body therefore needs padding only on its right: on the left,
 * the 22 wide icon centred in 52 already leaves 15 on either side.
 */
const styles = StyleSheet.create({
  // Screen readers tell the store before the way to it.
  card: { flexDirection: 'row-reverse', borderRadius: cardRadius, backgroundColor: colors.white },
  directions: { width: 52, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 16, paddingRight: sideMargin },
  facts: { flex: 1, marginRight: 8 },
  caption: textStyles.caption,
  street: { ...textStyles.heading, marginTop: 2 },
  town: textStyles.body,
});
