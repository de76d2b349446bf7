import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { isDriveThruStore } from '#/foundation/commonUtils';
import { DeliveryMethods, FuelType } from '#/foundation/constants';
import { font, Styles, Weights } from '#/foundation/fonts';
import { checkFuelTypeAvailability, checkStoreDeliveryAvailability } from '#/foundation/orderingHelpers';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getWayNames } from '#/foundation/wayNames';
import type { Store } from '#/state/actions/stores/stores';

type TagProps = { label: string; icon?: IconName; isBrand?: boolean };

const pickups: readonly (TagProps & { method: DeliveryMethods })[] = [
  { method: DeliveryMethods.GORVANE, label: getWayNames(DeliveryMethods.GORVANE).short, icon: 'lane', isBrand: true },
  { method: DeliveryMethods.IN_STORE_PICKUP, label: getWayNames(DeliveryMethods.IN_STORE_PICKUP).title },
  { method: DeliveryMethods.CURBSIDE, label: getWayNames(DeliveryMethods.CURBSIDE).short },
  { method: DeliveryMethods.WALK_UP_WINDOW, label: getWayNames(DeliveryMethods.WALK_UP_WINDOW).short },
];

const fuels: readonly (TagProps & { kind: FuelType })[] = [
  { kind: FuelType.fuel, label: 'Fuel', icon: 'fuel' },
  { kind: FuelType.electric, label: 'EV Chargers', icon: 'charger' },
];

function getTags({ storeNumber, deliveryOptions, amenities }: Store): readonly TagProps[] {
  const offered = pickups.filter(({ method }) => checkStoreDeliveryAvailability(method, deliveryOptions));
  const sold = fuels.filter(({ kind }) => checkFuelTypeAvailability(kind, amenities));
  return [...(deliveryOptions && isDriveThruStore(storeNumber) ? [{ label: 'DriveThru' }] : offered), ...sold];
}

const Tag = ({ label, icon, isBrand = false }: TagProps) => (
  <View style={styles.tag}>
    {icon && <Icon name={icon} size={13} color={isBrand ? colors.red : colors.gray} strokeWidth={2.5} />}
    <Text style={[styles.label, isBrand && styles.brand]}>{label}</Text>
  </View>
);

/** The ways to pick up an order at a store, and what it sells at the pump. */
export function StoreTags({ store }: { store: Store }) {
  const tags = getTags(store);
  if (tags.length === 0) return null;
  return (
    <View style={styles.tags}>
      {tags.map(tag => (
        <Tag key={tag.label} {...tag} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 10 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: pillRadius,
    backgroundColor: colors.concrete,
  },
  label: { ...textStyles.small, ...font(Weights.Medium), color: colors.charcoal },
  brand: { ...font(Weights.Bold, Styles.Italic), color: colors.heavyMetal },
});
