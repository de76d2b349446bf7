/*
 * Draws the ways to an address other than typing one, and the notice for an address that can't be
 * delivered to. Each section receives its data and a callback from its owner, and hands the whole
 * chosen record back rather than the text shown. Nothing is loaded or kept here, so waiting,
 * failure and emptiness are all read from the props.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { DeliveryAddress } from '#/state/actions/delivery/deliveryAddress';
import type { CurrentAddress } from './useCurrentAddress';

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={textStyles.heading} accessibilityRole="header">
      {title}
    </Text>
    {children}
  </View>
);

/**
 * The row knows only the text to show. Its caller binds the record to onPress, which is how one
 * row serves both the phone's address and the earlier ones.
 */
type RowProps = { icon: IconName; address: string; onPress: () => void; testID?: string };

const AddressRow = ({ icon, address, onPress, testID }: RowProps) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    accessibilityRole="button"
    onPress={onPress}
    testID={testID}
  >
    <Icon name={icon} size={20} color={colors.red} />
    <Text style={styles.address}>{address}</Text>
    <Icon name="next" size={18} color={colors.boulder} />
  </Pressable>
);

/**
 * The address has three states that must stay distinct: undefined while it is still being looked
 * for, null when the search ended without one, and a record once it can be chosen. Turning null
 * into undefined would leave the waiting text up for good.
 */
type CurrentLocationProps = { address?: CurrentAddress | null; onSelect: (address: CurrentAddress) => void };

/** The phone's own address, which can be chosen once it is known. */
export const CurrentLocation = ({ address, onSelect }: CurrentLocationProps) => (
  <Section title="Current Location">
    {address ? (
      <AddressRow icon="locate" address={address.formattedAddress} onPress={() => onSelect(address)} />
    ) : (
      <Text style={textStyles.body}>
        {address === null
          ? "We're unable to locate your location at this time. Please use search instead."
          : 'Looking for your address …'}
      </Text>
    )}
  </Section>
);

/**
 * An upper limit for display only; the list passed in may be longer.
 */
const MOST_RECENT = 3;

type RecentProps = {
  recentAddress: readonly DeliveryAddress[];
  /**
   * Matters only while the list is empty: addresses that are already there are shown without the
   * note, even after a failure.
   */
  hasFailed?: boolean;
  onSelect: (address: DeliveryAddress) => void;
};

/**
 * Takes the first addresses in the order given and sorts nothing, so four of them give rows for
 * the first three. An empty list gives no section at all, unless the lookup failed: then the
 * heading stays, with the note below it. The length is compared with 0 because a bare 0 would be
 * drawn as a number.
 */
export const RecentAddressList = ({ recentAddress, hasFailed = false, onSelect }: RecentProps) =>
  (hasFailed || recentAddress.length > 0) && (
    <Section title="Previous Addresses">
      {recentAddress.length === 0 && (
        <Text style={textStyles.body}>We can’t look them up right now. Please use search instead.</Text>
      )}
      {recentAddress.slice(0, MOST_RECENT).map(address => (
        <AddressRow key={address.addressId} icon="pin" address={address.address} onPress={() => onSelect(address)} />
      ))}
    </Section>
  );

/** The chosen address is no door that a driver could find. */
export const InvalidDeliveryAddressInfo = ({ isCurrentOrRecentAddressAvailable = false }) => (
  <View style={[styles.invalid, isCurrentOrRecentAddressAvailable && styles.divided]} accessibilityRole="alert">
    <Text style={textStyles.title}>Let’s try again!</Text>
    <Text style={styles.centered}>
      We can’t deliver to this address because we can’t find a match or you have not provided enough information.
    </Text>
  </View>
);

/**
 * A row is a minimum height and not a fixed one, so a long address can wrap without being cut off.
 */
const styles = StyleSheet.create({
  section: { gap, marginTop: 24, marginHorizontal: sideMargin },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    minHeight: touchSize + gap,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.whiteRock },
  address: { ...textStyles.body, flex: 1 },
  invalid: { alignItems: 'center', gap: 8, marginTop: 24, marginHorizontal: sideMargin, paddingBottom: 24 },
  divided: { borderBottomWidth: 1, borderBottomColor: colors.separator },
  centered: { ...textStyles.body, textAlign: 'center' },
});
