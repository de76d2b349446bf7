/*
 * Draws the tile of the selected store: its number, address, distance, and links for directions
 * and for another store. What the store record lacks is left out of the tile. The directions link
 * passes the store to useDirections, whose sheet is drawn inside the tile.
 */
import { StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { storeLabel } from '#/common/stores/storeLabel';
import { formatMiles, toStartCase } from '#/common/stores/storeTexts';
import { useDirections } from '#/common/stores/useDirections';
import { cityLine } from '#/foundation/cityLine';
import { colors } from '#/foundation/colors';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { TobaccoRewardStore } from '#/state/actions/tobacco/tobaccoStore';
import { trackWhenUserTapGetDirectionsLink } from '#/state/analytics/stores';
import { useAppSelector } from '#/state/hooks';

/**
 * The tile only reports the wish to change; tracking and navigation are left to the owner.
 */
type Props = { store: TobaccoRewardStore; onChange: () => void };

/** Whose offers these are. */
export function SelectedTobaccoRewardStoreAddressTileView({ store, onChange }: Props) {
  // A preference that was never set counts as off, since only true shows the number.
  const shouldShowStoreNumber = useAppSelector(state => state.home.showStoreNumberPreference === true);
  const { showDirections, directionsSheet } = useDirections();
  const { storeNumber, storeName, address, geoLocation, distance } = store;
  // Recasts the loyalty store in the shape the directions want: geoLocation becomes coords and
  // storeName becomes name. It is reached only from the link that needs an address.
  const showWay = () => {
    trackWhenUserTapGetDirectionsLink();
    showDirections({ coords: geoLocation, name: storeName, address });
  };
  // Of a store that the gateway has just found, only the number is known.
  const isNumberShown = shouldShowStoreNumber || !address;
  // Without an address the street, the city line and the directions link all go, and the number
  // stands in for them. The distance is compared with undefined, so a store 0 miles away still
  // shows it. The sheet must stay in this tree, or showDirections would have nothing to open.
  return (
    <View style={styles.tile}>
      <View style={flex1}>
        {isNumberShown && <Text style={textStyles.caption}>{storeLabel(storeNumber)}</Text>}
        {address && (
          <>
            <Text style={textStyles.heading} numberOfLines={2}>
              {toStartCase(address.streetAddress)}
            </Text>
            <Text style={textStyles.small}>{cityLine({ ...address, zip: address.zipcode })}</Text>
            <WordLink style={styles.left} onPress={showWay}>
              GET DIRECTIONS
            </WordLink>
          </>
        )}
      </View>
      <View style={styles.right}>
        {distance !== undefined && <Text style={textStyles.heading}>{formatMiles(distance)}</Text>}
        <WordLink onPress={onChange} testID="change_tobacco_reward_store_bttn">
          CHANGE STORE
        </WordLink>
      </View>
      {directionsSheet}
    </View>
  );
}

/**
 * The right column spreads its content over the tile's height, with the distance at the top and
 * the change link at the bottom.
 */
const styles = StyleSheet.create({
  tile: { flexDirection: 'row', gap, paddingTop: 12, paddingHorizontal: sideMargin, backgroundColor: colors.white },
  left: { alignSelf: 'flex-start' },
  right: { alignItems: 'flex-end', justifyContent: 'space-between' },
});
