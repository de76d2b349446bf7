/*
 * Draws a map tile of fixed height that marks at most one place. The loose coordinates are checked
 * once, and the region, the pin and the key of the map all depend on that check. Without a valid
 * position the map still appears, but with neither a region nor a pin.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isPosition, type LoosePosition } from '#/foundation/distance';
import { getNeighborhood } from '#/foundation/mapRegion';
import { MapView } from '#/platform/map';
import { addressPin, selectedStorePin } from './storePins';

type Props = {
  coordinates?: LoosePosition;
  hideMarker?: boolean;
  /** Where the customer lives, and not a store. */
  isAddress?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A small map around a store or an address. */
export function MapTileView({ coordinates, hideMarker = false, isAddress = false, style }: Props) {
  const place = isPosition(coordinates) ? coordinates : undefined;
  const look = isAddress ? addressPin : selectedStorePin;
  const accessibilityLabel = isAddress ? 'Delivery address' : 'Store';
  // Stays undefined without a place, so hideMarker only matters once there is a valid position to
  // mark.
  const pin = place && { id: 'place', position: place, look, accessibilityLabel };
  return (
    <View style={[styles.tile, style]}>
      <MapView
        // A map reads its region once.
        key={place && `${place.latitude},${place.longitude}`}
        initialRegion={place && getNeighborhood(place)}
        pins={pin && !hideMarker ? [pin] : undefined}
        showsPhonePosition
      />
    </View>
  );
}

const styles = StyleSheet.create({ tile: { width: '100%', height: 103, overflow: 'hidden' } });
