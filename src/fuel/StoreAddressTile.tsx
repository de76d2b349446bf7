/*
 * Shows the address of the chosen fuel store, its distance if known, and a link that gives
 * directions. Whether the store can still be changed decides the layout: with `onChangeStore` the
 * right side offers the change and the directions move below the address, without it they stand on
 * the right.
 */
import { StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { formatMiles } from '#/common/stores/storeTexts';
import { useDirections } from '#/common/stores/useDirections';
import { getStoreAddress, removeLeadingZeros } from '#/foundation/commonUtils';
import { flex1 } from '#/foundation/layout';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { FuelStore } from '#/state/actions/fuel/fuel';
import { useAppSelector } from '#/state/hooks';

type Props = {
  selectedFuelStore: FuelStore;
  /** Left out once the store is settled: then only the way there is offered. */
  onChangeStore?: () => void;
};

/** Where the customer is about to fuel up. */
export function SelectedFuelStoreAddressTileView({ selectedFuelStore: store, onChangeStore }: Props) {
  // The number is hidden until the preference is known to be true.
  const shouldShowStoreNumber = useAppSelector(state => state.home.showStoreNumberPreference === true);
  const { showDirections, directionsSheet } = useDirections();
  const { storeNumber, storeName, address, geoLocation, distance } = store;
  // `streetAddress` comes first in the object, so the null only fills in for an address that lacks
  // the field; one that has it overwrites the null.
  const showWay = () =>
    showDirections({ coords: geoLocation, name: storeName, address: address && { streetAddress: null, ...address } });
  // Made once and placed in one of two spots below, never in both.
  const directions = <WordLink onPress={showWay}>GET DIRECTIONS</WordLink>;

  // The distance is compared with undefined, so a store at 0 miles still shows it.
  // `directionsSheet` has to be drawn along with the tile, as it comes from the same hook as
  // `showDirections`.
  return (
    <View style={styles.tile}>
      <View style={flex1}>
        {shouldShowStoreNumber && storeNumber ? (
          <Text style={textStyles.caption}>{`STORE #${removeLeadingZeros(storeNumber)}`}</Text>
        ) : null}
        <Text style={textStyles.heading}>{getStoreAddress(address)}</Text>
        {onChangeStore && <View style={styles.left}>{directions}</View>}
      </View>
      <View style={styles.right}>
        {distance !== undefined && <Text style={textStyles.heading}>{formatMiles(distance)}</Text>}
        {onChangeStore ? (
          <WordLink onPress={onChangeStore} testID="change_fuel_store_bttn">
            {'CHANGE\nSTORE'}
          </WordLink>
        ) : (
          directions
        )}
      </View>
      {directionsSheet}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', gap },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
});
