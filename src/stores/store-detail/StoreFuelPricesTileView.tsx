import { StyleSheet, View } from 'react-native';
import { font, Weights } from '#/foundation/fonts';
import { innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { FuelPrice } from '#/state/actions/stores/storeDetails';
import { getFuelLook, sortFuels, splitPrice } from './fuelPrices';
import { Tile, TileRow } from './Tile';

function PriceChip({ fuel }: { fuel: FuelPrice }) {
  const price = splitPrice(fuel.price);
  if (!price) return null;
  const { upper, lower, text: color } = getFuelLook(fuel).chip;
  return (
    <View
      style={[styles.chip, { backgroundColor: lower }]}
      accessible
      accessibilityRole="text"
      accessibilityLabel={price.dollars + price.tenth}
    >
      <View style={[styles.upperHalf, { backgroundColor: upper }]} />
      <Text style={[styles.dollars, { color }]}>{price.dollars}</Text>
      {price.tenth ? <Text style={[styles.tenth, { color }]}>{price.tenth}</Text> : null}
    </View>
  );
}

export function StoreFuelPricesTileView({ fuelTypes }: { fuelTypes?: readonly FuelPrice[] | null }) {
  if (!fuelTypes?.length) return null;
  return (
    <Tile title="FUEL PRICES">
      {sortFuels(fuelTypes).map((fuel, index) => (
        <TileRow key={fuel.fuelType ?? index} icon={getFuelLook(fuel).icon} label={fuel.description}>
          <PriceChip fuel={fuel} />
        </TileRow>
      ))}
    </Tile>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    minWidth: 58,
    height: 26,
    paddingHorizontal: 6,
    borderRadius: innerRadius,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  upperHalf: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  dollars: { ...textStyles.small, ...font(Weights.SemiBold) },
  // Small and raised, as at the pump: on the line it would read like a whole cent.
  tenth: {
    ...font(Weights.SemiBold),
    alignSelf: 'flex-start',
    marginTop: 3,
    marginLeft: 1,
    fontSize: 9,
    lineHeight: 11,
  },
});
