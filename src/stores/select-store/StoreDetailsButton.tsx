import { StyleSheet, View } from 'react-native';
import { ShrinkOnPressWrapper } from '#/common/buttons/shrinkOnPress';
import { cardStyles } from '#/common/cells/cardStyles';
import { Icon } from '#/common/pictures/Icon';
import { LocalImage } from '#/common/pictures/LocalImage';
import { nameStore } from '#/common/stores/storeLabel';
import { selectedStorePin } from '#/common/stores/storePins';
import { formatMiles } from '#/common/stores/storeTexts';
import { cityLine } from '#/foundation/cityLine';
import { colors } from '#/foundation/colors';
import { getMiles } from '#/foundation/distance';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Store } from '#/state/actions/stores/stores';
import { useAppSelector } from '#/state/hooks';
import { getDistanceOrigin } from '#/state/reducers/stores/stores';

type Props = { store: Store; onPress: (store: Store) => void };

/** The store that the map points out. */
export function StoreDetailsButton({ store, onPress }: Props) {
  const origin = useAppSelector(getDistanceOrigin);
  const showsNumber = useAppSelector(state => state.home.showStoreNumberPreference) && !!store.storeNumber;
  const { address, locationDescription } = store;
  // Stores lie close together on the map.
  const miles = getMiles(origin, store.coords, 2);
  const distance = miles !== undefined && <Text style={styles.distance}>{formatMiles(miles)}</Text>;

  return (
    <ShrinkOnPressWrapper
      style={[cardStyles.container, styles.card]}
      pressedColor={colors.concrete}
      onPress={() => onPress(store)}
      testID="store_details_bttn"
    >
      <View style={styles.row}>
        <LocalImage source={selectedStorePin.source} style={selectedStorePin} aria-hidden />
        <View style={styles.facts}>
          {store.nearest && <Text style={styles.selected}>SELECTED STORE</Text>}
          {showsNumber && (
            <View style={styles.line}>
              <Text style={styles.number}>{nameStore(store.storeNumber)}</Text>
              {distance}
            </View>
          )}
          <View style={styles.line}>
            <Text style={styles.street}>{address?.address}</Text>
            {!showsNumber && distance}
          </View>
          {address?.crossRoadsText ? (
            <Text style={styles.text} numberOfLines={1}>
              {address.crossRoadsText}
            </Text>
          ) : null}
          <Text style={styles.text}>{cityLine(address ?? {})}</Text>
          {locationDescription ? (
            <View style={styles.hint}>
              <Icon name="directions" size={14} color={colors.red} />
              <Text style={styles.text} numberOfLines={2}>
                {locationDescription}
              </Text>
            </View>
          ) : null}
        </View>
      </View>
    </ShrinkOnPressWrapper>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: cardRadius },
  row: { flexDirection: 'row', gap: 14, padding: 16 },
  facts: { flex: 1 },
  selected: { ...textStyles.caption, marginBottom: 2 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  number: textStyles.heading,
  distance: { ...textStyles.body, ...font(Weights.SemiBold) },
  street: { ...textStyles.body, ...font(Weights.Medium), flexShrink: 1 },
  text: { ...textStyles.body, flexShrink: 1 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6 },
});
