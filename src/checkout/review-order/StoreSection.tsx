/*
 * Shows the store of an order with a picture for the pickup type, its address and the distance to
 * it. The order comes in as a prop, while the location of the customer and the preference for
 * store numbers come from the app's state. Whatever isn't known is left out piece by piece:
 * without a store only the title remains, and without a distance only the miles are missing.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Section } from '#/common/order/Section';
import { storeLabel } from '#/common/stores/storeLabel';
import { cityLine } from '#/foundation/cityLine';
import { getDeliveryTypeImage, getPickupTypeStoreMessage } from '#/foundation/commonUtils';
import { getDistanceBetweenCoordinates } from '#/foundation/distance';
import { font, Weights } from '#/foundation/fonts';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderRecord, OrderStore } from '#/state/actions/bag/orderRecord';
import { useAppSelector } from '#/state/hooks';
import { getMapPoint } from './OrderMap';

/**
 * An empty or missing line becomes an empty array, which flatMap flattens away, so the result
 * holds only real strings. A store with no addressLine2 and no crossRoadsText gives its street and
 * its city line, with no gap between them.
 */
const listAddress = ({ addressLine1, addressLine2, crossRoadsText, city, state, zipCode }: OrderStore) =>
  [addressLine1, addressLine2, crossRoadsText, cityLine({ city, state, zip: zipCode })].flatMap(line => line || []);

/** The store that makes the order, and how far it is. */
export function StoreSection({ order }: { order: OrderRecord }) {
  const { store, deliveryMethod } = order;
  const displayStoreNumber = useAppSelector(state => state.home.showStoreNumberPreference);
  const currentLocation = useAppSelector(state => state.stores.currentLocation);
  // Undefined means that there is no distance to show. The check below is against undefined and
  // not for truthiness, so a distance of 0 still appears as '0 mi'.
  const miles = getDistanceBetweenCoordinates(currentLocation, getMapPoint(order));
  return (
    <Section title={getPickupTypeStoreMessage(deliveryMethod)}>
      {store && (
        <View style={styles.row}>
          <Image
            source={getDeliveryTypeImage(deliveryMethod)}
            style={styles.picture}
            resizeMode="contain"
            aria-hidden
          />
          <View style={styles.texts}>
            {displayStoreNumber && <Text style={styles.name}>{storeLabel(store.storeNumber)}</Text>}
            {listAddress(store).map(line => (
              <Text key={line} style={textStyles.body}>
                {line}
              </Text>
            ))}
          </View>
          {miles !== undefined && <Text style={textStyles.small}>{miles} mi</Text>}
        </View>
      )}
    </Section>
  );
}

/**
 * Width and height share this value, and 'contain' fits pictures of other proportions inside the
 * square.
 */
const PICTURE = 44;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap, marginTop: 6 },
  picture: { width: PICTURE, height: PICTURE },
  texts: { flex: 1 },
  name: { ...textStyles.body, ...font(Weights.SemiBold) },
});
