import { EV_AMENITIES } from '#/foundation/constants';
import type { StoreAmenities } from '#/state/actions/stores/stores';
import { Tile, TileRow } from './Tile';

export function StoreEvChargesTileView({ storeAmenities }: { storeAmenities?: StoreAmenities | null }) {
  const chargers = EV_AMENITIES.filter(({ amenityKey }) => storeAmenities?.[amenityKey]);
  if (chargers.length === 0) return null;
  return (
    <Tile title="EV CHARGERS">
      {chargers.map(({ amenityKey, amenity }) => (
        <TileRow key={amenityKey} icon="charger" label={amenity} />
      ))}
    </Tile>
  );
}
