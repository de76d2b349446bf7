/*
 * Shows the store's address and the pickup time, and offers to check in, to come inside instead or
 * to call the store. The order comes from useCheckIn and its time zone from the orders in the home
 * state. Until details are there, a loading or failed page takes the place of the content, with a
 * retry that requests them again. Checking in goes straight to the arrive step, while coming
 * inside passes through a confirmation modal.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { TextButton } from '#/common/buttons/TextButton';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { useClock } from '#/common/hooks/useClock';
import { cityLine } from '#/foundation/cityLine';
import { getStoreClock, withStoreZone } from '#/foundation/commonUtils';
import { CurbsideProgressStep } from '#/foundation/constants';
import { getCurbsideTimeString } from '#/foundation/formatters';
import { gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import type { OrderId } from '#/state/actions/bag/orderRecord';
import { getPickupDetailsAction } from '#/state/actions/tracking/curbsideCheckIn';
import { trackCurbsideCheckInPress, trackCurbsideInStoreEditPress } from '#/state/analytics/pickup';
import { CURBSIDE_CHECK_IN_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { CallStoreButton } from '../CallStoreButton';
import { CurbsideProgressBar } from '../CurbsideProgressBar';
import { openConfirmationModal } from '../openConfirmationModal';
import { useCheckIn } from '../useCheckIn';

/**
 * Shared by both trackers of this page, so they report the same screen.
 */
const onScreen = { app_screen_view: CURBSIDE_CHECK_IN_ORDER_SCREEN };

/**
 * Searches pending orders before completed ones and gives undefined when neither list has the
 * order. Ids are compared as strings, so 7 also matches '7'.
 */
const findZone =
  (wanted?: OrderId) =>
  ({ home }: RootState) =>
    [home.pendingOrders ?? [], home.completedOrders ?? []]
      .flat()
      .find(({ orderId }) => String(orderId) === String(wanted))?.timeZone;

/** Where the order waits, and when: the way in for somebody who isn't there yet. */
export function CheckInOrderScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { orderId, storeNumber, order } = useCheckIn(navigation);
  // A new selector is made at each render, but it returns the zone object already in the state, so
  // an unchanged zone stays equal.
  const zone = useAppSelector(findZone(orderId));
  // No value is taken from it, yet a text such as "Today at 12:30 pm" depends on the present and
  // is only right in a fresh render. Like the hooks above, it has to stand before the early
  // returns, since React needs the same hooks in every render.
  useClock();
  const details = order?.details;
  if (!orderId) return null;
  if (!details) {
    // Whatever has no error counts as loading, so an order that is not in the state yet shows the
    // loader and not the failed face.
    const load = () => dispatch(getPickupDetailsAction(orderId, storeNumber));
    return (
      <PageArea
        isLoading={!order?.error}
        face={<FailedFace title="We couldn’t load your order" error={order?.error ?? null} onRetry={load} />}
      />
    );
  }
  const { address } = details.store;
  // Read against the store's clock, so that "Today" is the store's day and not the phone's. The
  // zone is added below only when there is a pickUpTime; without one the text stays as the
  // formatter gave it.
  const time = getCurbsideTimeString(details.pickUpTime, getStoreClock(zone));

  const checkIn = () => {
    trackCurbsideCheckInPress();
    navigation.navigate(to('CurbsideCheckInArrive'));
  };
  // The tap itself settles nothing. The modal carries the action that sends the order without a
  // parkedLocation and leads to the 'Scan' route.
  const comeIn = () => {
    trackCurbsideInStoreEditPress('Pick Up inside the store instead?', onScreen);
    dispatch(openConfirmationModal(orderId, storeNumber));
  };
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <CurbsideProgressBar step={CurbsideProgressStep.ORDER} />
      <Text style={styles.title}>Curbside - Picking up at:</Text>
      <Text style={styles.text}>{[address, cityLine(details.store)].filter(Boolean).join('\n')}</Text>
      <Text style={styles.title}>Your pickup time:</Text>
      <Text style={styles.text}>{details.pickUpTime ? withStoreZone(time, zone) : time}</Text>
      <Text style={styles.text}>
        {'Park in any spot with a number or any fuel pump.\nWe’ll bring your order to your vehicle shortly.'}
      </Text>
      <PanelButton style={styles.wide} onPress={checkIn} testID="check_in_bttn">
        Check In
      </PanelButton>
      <TextButton
        style={styles.link}
        containerStyle={styles.linkContent}
        contentStyle={styles.linkText}
        onPress={comeIn}
        testID="pick_up_inside_bttn"
      >
        PICK UP INSIDE THE STORE INSTEAD?
      </TextButton>
      <CallStoreButton
        navigation={navigation}
        onPress={() => trackCurbsideInStoreEditPress('Call the store', onScreen)}
      />
    </ScrollView>
  );
}

/**
 * The link is touchSize high and its content fills that height, so the small underlined words keep
 * a larger area to tap.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap, padding: sideMargin },
  title: { ...textStyles.heading, marginTop: 8 },
  text: { ...textStyles.body, textAlign: 'center' },
  wide: { alignSelf: 'stretch', marginTop: 8 },
  link: { height: touchSize },
  linkContent: { flex: 1, justifyContent: 'center' },
  linkText: { ...textStyles.small, textDecorationLine: 'underline' },
});
