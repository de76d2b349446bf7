import { StyleSheet, View } from 'react-native';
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

type Props = { store: PlacedStore; stores?: readonly PlacedStore[]; height?: number };

/** The streets around a store, with the others that are near. */
export function StorePinMap({ store, stores = [], height = 140 }: Props) {
  const showsPhone = useAppSelector(state => state.deviceSettings.isLocationServicesEnabled);
  const place = isPosition(store.coords) ? store.coords : UNKNOWN_PLACE;
  const chosen: MapPin = {
    id: 'chosen',
    position: place,
    look: selectedStorePin,
    isRaised: true,
    accessibilityLabel: storeLabel(store.storeNumber) || 'Store',
  };
  return (
    <View style={[styles.map, { height }]}>
      <MapView
        initialRegion={getNeighborhood(place)}
        pins={[...otherPins(store, stores), chosen]}
        showsPhonePosition={showsPhone}
      />
    </View>
  );
}

const styles = StyleSheet.create({ map: { alignSelf: 'stretch', overflow: 'hidden' } });
