import { StyleSheet, View } from 'react-native';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';
import type { FuelPrice } from '../../state/actions/storeDetails';
import { getFuelLook, sortFuels, splitPrice } from './fuelPrices';
import { Tile, TileRow } from './Tile';

function PriceChip({ fuel }: { fuel: FuelPrice }) {
  const price = splitPrice(fuel.price);
  if (!price) return null;
  const { upper, lower, text: color } = getFuelLook(fuel).chip;
  return (
    <View style={[styles.chip, { backgroundColor: lower }]}>
      <View style={[styles.upperHalf, { backgroundColor: upper }]} />
      <Text style={[styles.dollars, { color }]}>
        {price.dollars}
        <Text style={styles.tenth}>{price.tenth}</Text>
      </Text>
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
  chip: { width: 55, height: 24, borderRadius: 4, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  upperHalf: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  dollars: { ...font(Weights.Bold), fontSize: 14, lineHeight: 18 },
  tenth: { ...font(Weights.SemiBold), fontSize: 9 },
});
