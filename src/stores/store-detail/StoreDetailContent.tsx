import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StorePinMap } from '#/common/modal/StorePinMap';
import { ClosedNote } from '#/common/modal/storeParts';
import { callPhoneNumber } from '#/common/stores/phoneCalls';
import { useDirections } from '#/common/stores/useDirections';
import { getDistanceBetweenCoordinates, isPosition } from '#/foundation/distance';
import { flex1, getDeviceHeight } from '#/foundation/layout';
import { sideMargin } from '#/foundation/scale';
import { ActionSheet, type ActionSheetHandle } from '#/platform/actionSheet';
import type { StoreDetailRecord } from '#/state/actions/stores/storeDetails';
import { parseStoreCoords, type Store } from '#/state/actions/stores/stores';
import { useAppSelector } from '#/state/hooks';
import { getDistanceOrigin } from '#/state/reducers/stores/stores';
import { getCurbsideHours, getPickupHours } from './pickupHours';
import { StoreAddressCellView } from './StoreAddressCellView';
import { StoreEvChargesTileView } from './StoreEvChargesTileView';
import { StoreFuelPricesTileView } from './StoreFuelPricesTileView';
import { StoreServicesTileView } from './StoreServicesTileView';
import { useFavoriteToggle } from './useFavoriteToggle';

/** Smaller phones need the room for the store itself. */
const LEAST_HEIGHT_FOR_MAP = 677;
const MAP_HEIGHT = Math.min(214, Math.max(141, Math.round(getDeviceHeight() / 4)));

/** `store` is what was tapped, `record` what the gateway tells of it. */
type Props = { record: StoreDetailRecord; store: Store };

/** The store's surroundings, with the other found stores if it is one of them. */
function MapHeader({ record, store: { storeNumber } }: Props) {
  const stores = useAppSelector(state => state.stores.storeMarkers);
  const coords = parseStoreCoords(record);
  if (getDeviceHeight() < LEAST_HEIGHT_FOR_MAP || !isPosition(coords)) return <View style={styles.band} />;
  const isListed = stores.some(store => store.storeNumber === storeNumber);
  return <StorePinMap store={{ coords, storeNumber }} stores={isListed ? stores : undefined} height={MAP_HEIGHT} />;
}

export function StoreDetailContent({ record, store }: Props) {
  const isSignedIn = useAppSelector(state => state.session.authorized);
  const preferences = useAppSelector(state => state.session.preferences);
  const showStoreNumber = useAppSelector(state => state.home.showStoreNumberPreference) === true;
  const origin = useAppSelector(getDistanceOrigin);
  const { showDirections, directionsSheet } = useDirections();
  const { isFavorite, toggleFavorite } = useFavoriteToggle(store.storeNumber);
  const callSheet = useRef<ActionSheetHandle>(null);
  const { telephone, amenities } = record;

  const offerCall = (number: string) =>
    callSheet.current?.show([
      { text: `Call+1 ${number}`, onPress: () => callPhoneNumber(number) },
      { text: 'Cancel', style: 'cancel' },
    ]);

  return (
    <View style={flex1}>
      <MapHeader record={record} store={store} />
      <ScrollView contentContainerStyle={styles.tiles}>
        <StoreAddressCellView
          storeNumber={store.storeNumber}
          location={record.addresses?.[0] ?? store.address}
          distance={getDistanceBetweenCoordinates(origin, parseStoreCoords(record))}
          showStoreNumber={showStoreNumber}
          isFavorite={isFavorite}
          openingTime={record.storeOpen}
          closingTime={record.storeClose}
          closetLocationDescription={record.locationDescription}
          canAddToFavorite={isSignedIn}
          onDirectionPress={() => showDirections(store)}
          onToggleFavorite={toggleFavorite}
          onPhoneNumberPress={telephone ? () => offerCall(telephone) : undefined}
        />
        <ClosedNote store={record} style={styles.closed} />
        <StoreFuelPricesTileView fuelTypes={record.fuelTypes} />
        <StoreEvChargesTileView storeAmenities={amenities} />
        <StoreServicesTileView
          showInStorePickUp={amenities?.open24Hours === true || record.isStoreOpen === true}
          storeAmenities={amenities}
          deliveryOptions={record.deliveryOptions}
          preferences={preferences}
          curbsideWorkingHours={getCurbsideHours(record)}
          storeHours={getPickupHours(store, record.timeZone)}
        />
      </ScrollView>
      {directionsSheet}
      <ActionSheet ref={callSheet} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: 76 },
  closed: { marginHorizontal: sideMargin },
  tiles: { paddingBottom: 24 },
});
