/*
 * Shows stores as pins on a map, with one of them repeated as a row along the lower edge. Pressing
 * a pin only remembers its id and moves the map; the pointed store, the look of the pins and the
 * row all follow from that id on the next render. Choosing a store, or asking for the way to it,
 * happens in the row alone. The region is computed on each render but counts only when the map
 * mounts, so a changed set of stores mounts a new map through its key.
 */
import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPosition, type Position } from '#/foundation/distance';
import { getCenteredRegionContainingPoints } from '#/foundation/mapRegion';
import { sideMargin } from '#/foundation/scale';
import { type MapHandle, type MapPin, type MapRegion, MapView } from '#/platform/map';
import { type PickerStore, StorePickerRow } from './StorePickerRow';
import { storeLabel } from './storeLabel';
import { selectedStorePin, storePin } from './storePins';

type Props<Store extends PickerStore> = {
  stores: readonly Store[];
  /** What the stores were searched around, where that is known. */
  center?: Position;
  showsPhonePosition: boolean;
  shouldShowStoreNumber: boolean;
  onChoose: (store: Store) => void;
  onDirectionPress: (store: Store) => void;
};

/** A pin is larger than its place, and the pointed store lies over the lower edge. */
const withMargin = (region: MapRegion): MapRegion => ({
  ...region,
  latitudeDelta: region.latitudeDelta * 1.5,
  longitudeDelta: region.longitudeDelta * 1.2,
});

/**
 * Pins, the pointed id and the key of the map must all take their ids from here, or a pressed pin
 * wouldn't find its store.
 */
const idOf = ({ storeNumber }: PickerStore) => storeNumber ?? '';

/** The found stores on the map; the one that is pointed out stands below, to be chosen. */
export function StorePickerMap<Store extends PickerStore>({ stores, center, ...props }: Props<Store>) {
  const map = useRef<MapHandle>(null);
  const [pointedId, setPointedId] = useState<string>();
  // Falls back to the first store before any press, and also when a new search no longer contains
  // the pointed one. With no stores it is undefined and the row is left out.
  const pointed = stores.find(store => idOf(store) === pointedId) ?? stores[0];

  const pins = useMemo(
    () =>
      stores.flatMap((store): MapPin[] => {
        // A store without a valid position gets no pin, though it can still stand in the row below
        // as the first of the list.
        if (!isPosition(store.geoLocation)) return [];
        // Comparing the objects themselves works because pointed was taken from this same array.
        const isPointed = store === pointed;
        return [
          {
            id: idOf(store),
            position: store.geoLocation,
            look: isPointed ? selectedStorePin : storePin,
            isRaised: isPointed,
            accessibilityLabel: storeLabel(store.storeNumber),
          },
        ];
      }),
    [stores, pointed],
  );
  // The first pin is used and not the first store, since that store may have no position. Without
  // a center or pins, the map gets no region.
  const middle = center ?? pins[0]?.position;
  // The margin widens the spans around an unchanged middle: 0.2 degrees of latitude become 0.3,
  // and 0.2 of longitude become 0.24.
  const region =
    middle &&
    withMargin(
      getCenteredRegionContainingPoints(
        middle,
        pins.map(({ position }) => position),
      ),
    );

  const pointOut = (id: string) => {
    setPointedId(id);
    const pin = pins.find(known => known.id === id);
    if (pin) map.current?.centerOn(pin.position);
  };

  return (
    <View style={styles.map}>
      <MapView
        // A map reads its region once, and each search ends elsewhere.
        key={stores.map(idOf).join()}
        ref={map}
        initialRegion={region}
        pins={pins}
        onPinPress={pointOut}
        showsPhonePosition={props.showsPhonePosition}
      />
      {pointed && (
        <View style={styles.pointed} pointerEvents="box-none">
          <StorePickerRow
            store={pointed}
            shouldShowStoreNumber={props.shouldShowStoreNumber}
            onPress={props.onChoose}
            onDirectionPress={props.onDirectionPress}
            testID="store_picker_pointed"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, marginTop: 8 },
  pointed: { position: 'absolute', left: sideMargin, right: sideMargin, bottom: sideMargin },
});
