import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isPosition } from '#/foundation/distance';
import { getNeighborhood } from '#/foundation/mapRegion';
import { type MapPin, MapView } from '#/platform/map';
import type { Store } from '#/state/actions/stores/stores';
import { useAppSelector } from '#/state/hooks';
import { storeLabel } from '../stores/storeLabel';
import { selectedStorePin, storePin } from '../stores/storePins';

const UNKNOWN_PLACE = { latitude: 0, longitude: 0 };

export type PlacedStore = Pick<Store, 'coords' | 'storeNumber'>;

function otherPins(store: PlacedStore, stores: readonly PlacedStore[]): MapPin[] {
  return stores.flatMap(({ coords, storeNumber }) =>
    isPosition(coords) && storeNumber !== store.storeNumber
      ? [{ id: storeNumber, position: coords, look: storePin, accessibilityLabel: storeLabel(storeNumber) || 'Store' }]
      : [],
  );
}

const LOWEST = 68;
const HIGHEST = 140;
/** The height that a dialog needs for everything but its map. */
const REST = 500;

type Props = { store: PlacedStore; stores?: readonly PlacedStore[]; height?: number };

/** The streets around a store, with the others that are near. In a dialog they leave room for the address. */
export function StorePinMap({ store, stores = [], height: wantedHeight }: Props) {
  const room = useWindowDimensions().height - REST;
  const height = wantedHeight ?? Math.max(LOWEST, Math.min(room, HIGHEST));
  const showsPhone = useAppSelector(state => state.deviceSettings.isLocationServicesEnabled);
  const place = isPosition(store.coords) ? store.coords : UNKNOWN_PLACE;
  const chosen: MapPin = {
    id: 'chosen',
    position: place,
    look: selectedStorePin,
    isRaised: true,
    accessibilityLabel: storeLabel(store.storeNumber) || 'Store',
  };
  const region = getNeighborhood(place);
  // The pin rises above its place. The map shows more of the north, so that a low one doesn't cut the pin off.
  const latitude = region.latitude + (region.latitudeDelta * selectedStorePin.height) / 2 / height;
  return (
    <View style={[styles.map, { height }]}>
      <MapView
        initialRegion={{ ...region, latitude }}
        pins={[...otherPins(store, stores), chosen]}
        showsPhonePosition={showsPhone}
      />
    </View>
  );
}

const styles = StyleSheet.create({ map: { alignSelf: 'stretch', overflow: 'hidden' } });
