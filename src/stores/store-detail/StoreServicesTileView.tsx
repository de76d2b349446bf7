import { StyleSheet } from 'react-native';
import { hasCurbsideAvailable } from '#/common/order/curbside';
import type { IconName } from '#/common/pictures/Icon';
import type { PreferenceList } from '#/foundation/commonUtils';
import { DeliveryMethods } from '#/foundation/constants';
import { checkStoreDeliveryAvailability } from '#/foundation/orderingHelpers';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { StoreAmenities, StoreDeliveryOption } from '#/state/actions/stores/stores';
import { Tile, TileRow } from './Tile';

type Props = {
  showInStorePickUp: boolean;
  storeAmenities?: StoreAmenities | null;
  deliveryOptions?: readonly StoreDeliveryOption[] | null;
  preferences: PreferenceList;
  curbsideWorkingHours: string;
  storeHours: string;
};

type Service = { label: string; icon: IconName; hours?: string; isOffered: boolean };

function getServices({ storeAmenities, deliveryOptions, preferences, storeHours, ...store }: Props): Service[] {
  const has = (amenity: keyof StoreAmenities) => storeAmenities?.[amenity] === true;
  const services: Service[] = [
    {
      label: 'Gorvane Pickup',
      icon: 'lane',
      hours: storeHours,
      isOffered: checkStoreDeliveryAvailability(DeliveryMethods.GORVANE, deliveryOptions),
    },
    { label: 'In-Store Pickup', icon: 'store', hours: storeHours, isOffered: store.showInStorePickUp },
    {
      label: has('fuel') ? 'Curbside/Fuelside' : 'Curbside Pickup',
      icon: 'car',
      hours: store.curbsideWorkingHours,
      isOffered: hasCurbsideAvailable(deliveryOptions, preferences),
    },
    { label: 'Fuel', icon: 'fuel', isOffered: has('fuel') },
    { label: 'Diesel', icon: 'delivery', isOffered: has('diesel') },
    { label: 'Propane', icon: 'propane', isOffered: has('propane') },
    { label: 'Restrooms', icon: 'restrooms', isOffered: has('restrooms') },
  ];
  return services.filter(({ isOffered }) => isOffered);
}

export function StoreServicesTileView(props: Props) {
  if (!props.storeAmenities) return null;
  return (
    <Tile title="SERVICES" isLast>
      {getServices(props).map(({ label, icon, hours }) => (
        <TileRow key={label} icon={icon} label={label}>
          {hours ? <Text style={styles.hours}>{hours}</Text> : null}
        </TileRow>
      ))}
    </Tile>
  );
}

const styles = StyleSheet.create({ hours: { ...textStyles.small, flexShrink: 0 } });
