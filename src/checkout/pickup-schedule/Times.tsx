/*
 * Decides what the checkout page says about the time of an order. `Times` goes through the cases
 * in turn and returns at the first that fits, so each later case relies on the earlier ones being
 * ruled out. `getTimesText` words the lack of times and also serves the page's footer, so both
 * give the same reason.
 */
import { StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { Section } from '#/common/order/Section';
import { colors } from '#/foundation/colors';
import { ErrorDisplayType } from '#/foundation/errors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RootState } from '#/state/storeRef';
import { PickupOptionTile, TimesToCome } from './PickupOptionTile';
import type { usePickup } from './usePickup';

/** Why there are none. */
export function getTimesText({ isLoading, error }: RootState['pickupSchedule']) {
  // Asked first, so an error left from an earlier try isn't told while a new one runs.
  if (isLoading) return 'Looking up times…';
  // An error meant for a banner doesn't count as a failed load here: it leads to "There are no
  // times".
  const hasFailed = error !== null && error.displayType !== ErrorDisplayType.BANNER;
  return hasFailed ? 'We couldn’t load the pickup times.' : 'There are no times for this order right now.';
}

/** The times, or the way to try for them again. */
export function Times({ pickup }: { pickup: ReturnType<typeof usePickup> }) {
  const { hasTimes } = pickup;
  const { isLoading, error } = pickup.schedule;
  // Comes before `hasTimes`, so times that did arrive aren't offered where nobody has to choose.
  if (!pickup.isTimeAsked) {
    return (
      <>
        <View style={styles.line} />
        <Section title="Your pickup Time:">
          <Text style={textStyles.body}>Several minutes after you arrive*</Text>
        </Section>
      </>
    );
  }
  // Customers don't choose when an order is delivered. They only hear if nobody delivers now.
  if (pickup.isDelivery && (hasTimes || isLoading)) return null;
  // Only pickups get here with times, as deliveries that have them returned above.
  if (hasTimes) {
    return (
      <>
        <View style={styles.line} />
        <PickupOptionTile {...pickup.tile} />
      </>
    );
  }
  // A banner at the top says why the store has none.
  const isToldAbove = error?.displayType === ErrorDisplayType.BANNER;
  const text = getTimesText(pickup.schedule);
  // The placeholder stands in only while loading, and not when `isFromList` is set; then the plain
  // text shows instead. TRY AGAIN waits until loading has ended.
  return (
    <>
      <View style={styles.line} />
      <Section title={pickup.isDelivery ? 'Delivery Time:' : 'Set a Pickup Time:'}>
        {isLoading && !pickup.isFromList ? (
          <TimesToCome text={text} />
        ) : (
          !isToldAbove && (
            <Text style={textStyles.body} aria-live="polite">
              {text}
            </Text>
          )
        )}
        {!isLoading && pickup.timeOrdering.isAvailable && (
          <WordLink style={styles.retry} onPress={pickup.load}>
            TRY AGAIN
          </WordLink>
        )}
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: colors.separator },
  retry: { alignSelf: 'flex-start' },
});
