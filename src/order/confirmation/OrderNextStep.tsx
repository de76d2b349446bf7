/*
 * Shows a placed order with its pickup steps, customer name, number and estimated time, and offers
 * one main button. The order arrives as a navigation parameter, and the "from" parameter tells an
 * order just placed from one that is opened again. That difference, isNew, goes to the news and
 * purchase hooks and decides what closing does. Location access decides whether the footer asks
 * for permission or simply closes the screen.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { PageFooter } from '#/common/faces/PageFooter';
import { RedBand } from '#/common/headers/RedBand';
import { useClock } from '#/common/hooks/useClock';
import { colors } from '#/foundation/colors';
import { DeliveryMethods, ORDERING_FLOW, type PaymentType } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { formattedName } from '#/foundation/homeOrderHelpers';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getWayNames } from '#/foundation/wayNames';
import type { ScreenProps } from '#/router/types';
import type { PickupSelection } from '#/state/actions/checkout/checkoutChoice';
import type { StoreTimeZone } from '#/state/actions/stores/storeRecord';
import { goToHomeAction } from '#/state/actions/tracking/curbsideCheckIn';
import { trackOrderConfirmationPress } from '#/state/analytics/pickup';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { forgetPlacedOrder, useClosing } from './closing';
import { getPickupTimeText } from './pickupTime';
import { StepPictures } from './StepPictures';
import { useLaneAccess } from './useLaneAccess';
import { useOrderNews } from './useOrderNews';
import { usePurchaseRecord } from './usePurchaseRecord';

/**
 * All fields are optional, because the screen falls back to an empty object when it is opened
 * without order data; OrderBox then leaves out the number.
 */
type PlacedOrder = {
  orderType?: DeliveryMethods;
  orderPickupTime?: PickupSelection | string | null;
  timeZone?: StoreTimeZone | null;
  paymentType?: PaymentType;
  transactionIdToDisplay?: string | null;
};

/**
 * Name, number and time each appear only if there is something to show, so a box without them
 * still has the name of the pickup way.
 */
function OrderBox({ order }: { order: PlacedOrder }) {
  const firstName = useAppSelector(state => state.home.firstName);
  const lastName = useAppSelector(state => state.home.lastName);
  const { orderType, transactionIdToDisplay: number } = order;
  useClock();
  // Worked out afresh at each render rather than stored.
  const time = getPickupTimeText(order);
  // The first name decides: a last name alone shows nothing. Trimming turns a name of mere spaces
  // into '', which drops its line as well.
  const name = firstName ? formattedName(firstName, lastName).trim() : '';
  return (
    <View style={styles.box}>
      <Text style={styles.type}>{getWayNames(orderType).order}</Text>
      {name ? (
        <Text style={styles.name} numberOfLines={1}>
          {name}
        </Text>
      ) : null}
      {number ? <Text style={styles.number}>{`#${number}`}</Text> : null}
      {time ? (
        <>
          <Text style={textStyles.small}>Estimated Pick-up Time</Text>
          <Text style={styles.time}>{time}</Text>
        </>
      ) : null}
    </View>
  );
}

/** "Order Confirmed": how to collect an order that was placed. Home opens it again for whoever has forgotten. */
export function OrderNextStepScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const order = navigation.getParam<PlacedOrder>('orderData', {});
  // A missing "from" counts as an order opened again, so closing then goes back and clears
  // nothing.
  const isNew = navigation.getParam('from') === ORDERING_FLOW;
  const { isLocated, enable } = useLaneAccess(navigation);
  // Both hooks are called for old orders too, with isNew as an argument, since React needs the
  // same hooks in the same order at each render.
  useOrderNews(order, isNew);
  usePurchaseRecord({ isNew, promoCode: navigation.getParam('promoCode', '') });

  // Shared by the band's close button and "Got It!", so both ways out do the same. An order opened
  // again just returns to the screen before it; the press is tracked for a new one only.
  const close = useClosing(navigation, () => {
    if (!isNew) return navigation.goBack();
    trackOrderConfirmationPress();
    // The placed order is forgotten first, and the step to Home comes last.
    for (const action of [...forgetPlacedOrder(), goToHomeAction()]) dispatch(action);
  });

  // The drive-through lane sees its customers coming only where the phone may always tell.
  const needsLocation = order.orderType === DeliveryMethods.GORVANE && !isLocated;
  // While location is needed, "Enable Location Services" takes the place of "Got It!", but the
  // band's close button stays, so the customer can leave without granting it. Once isLocated turns
  // true, the next render brings "Got It!" back.
  return (
    <View style={flex1}>
      <RedBand navigation={navigation} title="Order Confirmed" hasLogo onClose={close} />
      <ScrollView contentContainerStyle={styles.page} tabIndex={0}>
        <StepPictures orderType={order.orderType} paymentType={order.paymentType} />
        <OrderBox order={order} />
        <Text style={styles.help}>
          {'Questions or problems with your order?\n An Associate at the deli counter will be happy to assist. '}
        </Text>
      </ScrollView>
      {needsLocation ? (
        <PageFooter main={{ text: 'Enable Location Services', onPress: enable, testID: 'enable_location_bttn' }}>
          <Text style={styles.why}>Let us see you arrive, and your order comes to the lane as you do.</Text>
        </PageFooter>
      ) : (
        <PageFooter main={{ text: 'Got It!', onPress: close, testID: 'got_it_bttn' }} />
      )}
    </View>
  );
}

/**
 * The page centres its children, which would shrink the box to the width of its text; alignSelf:
 * 'stretch' keeps it as wide as the page allows.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap, padding: sideMargin },
  box: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 4,
    padding: 20,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  type: textStyles.caption,
  name: { ...textStyles.heading, textTransform: 'uppercase' },
  number: { ...textStyles.display, marginBottom: 8 },
  time: { ...textStyles.heading, ...font(Weights.Bold), textTransform: 'uppercase' },
  help: { ...textStyles.small, textAlign: 'center' },
  why: { ...textStyles.small, textAlign: 'center' },
});
