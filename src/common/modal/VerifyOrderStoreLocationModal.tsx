import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { cityLine } from '#/foundation/cityLine';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { HomeStore } from '#/state/actions/home/customerHomeRecord';
import { type DirectionsHandle, MapGetDirectionsActionSheet } from '../stores/MapGetDirectionsActionSheet';
import { ButtonPair } from './ButtonPair';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { type PlacedStore, StorePinMap } from './StorePinMap';
import { StoreAddress, StoreHint } from './storeParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';

type Props = {
  /** In miles and minutes, as the gateway knows them. */
  distance?: number | string;
  time?: number | string;
  orderStore: HomeStore;
  stores?: readonly PlacedStore[];
};

/** The order waits at another store than the one where the customer is. */
export function VerifyOrderStoreLocationModal({ distance = '', time = '', orderStore, stores }: Props) {
  const directions = useRef<DirectionsHandle>(null);
  const { dismiss } = useDialogEnd();
  useOwnBack(dismiss);
  const { storeNumber, name, addressLine1, city, state, zipCode, latitude, longitude } = orderStore;
  const coords = { latitude: latitude ?? undefined, longitude: longitude ?? undefined };
  return (
    <>
      <DialogBody>
        <DialogTitle>Oops! Wrong Store?</DialogTitle>
        <DialogText>It looks like you’re at a different store than where you placed your order.</DialogText>
        <View style={styles.map}>
          <StorePinMap store={{ coords, storeNumber: storeNumber ?? '' }} stores={stores} />
        </View>
        <Text style={styles.label}>PICK UP YOUR ORDER HERE</Text>
        <View style={styles.way}>
          <StoreAddress lines={[addressLine1, cityLine({ city, state, zip: zipCode })]} style={styles.address} />
          <View>
            <Text style={styles.time}>{time} min</Text>
            <Text style={styles.distance}>{distance} mi</Text>
          </View>
        </View>
        <StoreHint text={orderStore.locationDescription} />
        <MapGetDirectionsActionSheet
          ref={directions}
          coords={coords}
          name={name}
          address={{ addressLine1, zipCode, city, state }}
        />
      </DialogBody>
      <ButtonPair
        main={{
          text: 'Get Directions',
          onPress: () => directions.current?.showMapGetDirectionsActionSheet(),
        }}
        other={{ text: 'Dismiss', onPress: dismiss }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  map: { alignSelf: 'stretch', marginTop: 16, borderRadius: innerRadius, overflow: 'hidden' },
  label: { ...textStyles.small, ...font(Weights.SemiBold), marginTop: 16, color: colors.red },
  way: { flexDirection: 'row', alignSelf: 'stretch', gap, marginTop: 8 },
  address: { flex: 1, marginTop: 0, textAlign: 'left' },
  time: { ...textStyles.body, ...font(Weights.SemiBold), textAlign: 'right' },
  distance: { ...textStyles.small, textAlign: 'right' },
});
