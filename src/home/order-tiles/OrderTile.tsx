/*
 * Draws the Home tile of an order that the customer collects. OrderTile stacks the store with its
 * directions, the code for the register, the time, payment and parking spot, and last the buttons.
 * What is shown depends on the rules in homeOrder, and what a press does is left to the deeds from
 * the props. The parts take the same order and keep no copy of it, so a reloaded order changes
 * them all together.
 */
import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { TextButton } from '#/common/buttons/TextButton';
import { BarcodeView } from '#/common/pictures/BarcodeView';
import { Icon } from '#/common/pictures/Icon';
import { type DirectionsHandle, MapGetDirectionsActionSheet } from '#/common/stores/MapGetDirectionsActionSheet';
import { cityLine } from '#/foundation/cityLine';
import { colors } from '#/foundation/colors';
import { getDeliveryTypeImage } from '#/foundation/commonUtils';
import { DeliveryMethods } from '#/foundation/constants';
import { getDistanceBetweenCoordinates } from '#/foundation/distance';
import { font, Weights } from '#/foundation/fonts';
import { flex1 } from '#/foundation/layout';
import { gap, innerRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getWayNames } from '#/foundation/wayNames';
import { useAppSelector } from '#/state/hooks';
import {
  getArrivalTrouble,
  getPickupText,
  getRegisterCode,
  getZoneText,
  type HomeOrderSummary,
  isPaidInApp,
  needsSpot,
} from './homeOrder';
import { TileCard } from './TileCard';
import type { OrderDeeds } from './useOrderDeeds';

type Props = { order: HomeOrderSummary };

function StoreRow({ order }: Props) {
  // The directions sheet is opened through this handle rather than by state. The handle is null
  // until the sheet is mounted, which is why the press uses optional chaining.
  const sheet = useRef<DirectionsHandle>(null);
  const here = useAppSelector(state => state.deviceSettings.deviceCoordinates);
  // May be undefined, and then the row shows no distance. The test below is against undefined and
  // not for truth, so a distance of 0 is still drawn as "0 mi".
  const miles = getDistanceBetweenCoordinates(here, order.coords);
  // Empty parts are filtered out before the lines are joined, so an order without a street address
  // shows its city line with no blank line above it.
  const { address, city, state, zip } = order;
  return (
    <View style={styles.row}>
      <Image
        source={getDeliveryTypeImage(order.deliveryMethod)}
        style={styles.picture}
        resizeMode="contain"
        aria-hidden
      />
      <View style={styles.texts}>
        <Text style={textStyles.body}>{[address, cityLine({ city, state, zip })].filter(Boolean).join('\n')}</Text>
        <TextButton
          style={styles.link}
          containerStyle={styles.linkContent}
          contentStyle={styles.linkText}
          onPress={() => sheet.current?.showMapGetDirectionsActionSheet()}
          testID="get_directions"
        >
          GET DIRECTIONS
        </TextButton>
      </View>
      {miles !== undefined && <Text style={textStyles.small}>{miles} mi</Text>}
      <MapGetDirectionsActionSheet
        ref={sheet}
        coords={order.coords}
        name={order.name}
        address={{ address, city, state, zip }}
      />
    </View>
  );
}

/**
 * Expects a code that isn't empty; OrderTile draws it only after checking that.
 */
const RegisterCode = ({ code }: { code: string }) => (
  <View style={styles.register}>
    <Text style={styles.strong}>Scan & Pay at the Register</Text>
    <BarcodeView text={code} width={269} height={50} />
  </View>
);

/**
 * Returns nothing when there is no time, payment or spot to tell, so that no empty grey box is
 * left in the tile. The sentence about the lane therefore also needs one of the three.
 */
function Standing({ order }: Props) {
  // One of the two times is enough, because getPickupText estimates from the receipt time when the
  // pick-up time is missing. With neither it would estimate from the present moment, and this
  // check keeps such a guess off the tile.
  const hasTime = Boolean(order.pickupDateTime || order.receiptDateTime);
  // Stays false for a pending order. For a completed one it is the parked location, which may be
  // empty; the ternary below then draws null instead of handing a bare empty string to a View.
  const spot = order.isOrderCompleted && order.parkedLocation;
  const isPaid = isPaidInApp(order);
  if (!hasTime && !isPaid && !spot) return null;
  return (
    <View style={styles.standing}>
      <View style={styles.texts}>
        {hasTime && (
          <>
            <Text style={textStyles.small}>Estimated Pick-up Time</Text>
            <Text style={styles.time}>{`${getPickupText(order)} ${getZoneText(order)}`.trimEnd()}</Text>
          </>
        )}
        {order.deliveryMethod === DeliveryMethods.GORVANE && (
          <Text style={textStyles.small}>Pull into the Gorvane Pickup Lane and give your name.</Text>
        )}
        {isPaid && (
          <View style={styles.paid}>
            <Icon name="done" size={16} color={colors.darkGreen} />
            <Text style={styles.paidText}>Paid in App</Text>
          </View>
        )}
      </View>
      {spot ? (
        <View style={styles.spot} accessible accessibilityLabel={`Spot number ${spot}`}>
          <Text style={textStyles.small}>Spot #</Text>
          <Text style={textStyles.display}>{spot}</Text>
        </View>
      ) : null}
    </View>
  );
}

/** For a customer who may be at the store, or may think again. At the lane the two stand side by side. */
function PendingDeeds({ order, deeds }: Props & { deeds: OrderDeeds }) {
  // Depends on the time at which the tile is drawn. It changes only with a new drawing, and the
  // useClock call in OrderTiles is there to cause one.
  const trouble = getArrivalTrouble(order);
  const isLane = order.deliveryMethod === DeliveryMethods.GORVANE;
  // Only the buttons at the lane share a row and need to divide its width. Elsewhere this is
  // false, which React Native ignores as a style.
  const style = isLane && flex1;
  const edit = (
    <OutlinedButton style={style} onPress={() => deeds.view(order)} testID="view_my_order_button">
      {isLane ? 'Edit Order' : 'Edit My Order'}
    </OutlinedButton>
  );
  // The same text explains and disables the button below, so a customer who can't press it can
  // read why.
  const reason = trouble && <Text style={styles.reason}>{trouble}</Text>;
  const arrive = (
    <PanelButton style={style} onPress={() => deeds.arrive(order)} disabled={Boolean(trouble)} testID="iamhere_bttn">
      I'm Here
    </PanelButton>
  );
  // Both layouts use the elements made above, so they differ in arrangement alone: at the lane the
  // reason stands over the pair, elsewhere directly over the button that it disables.
  return isLane ? (
    <>
      {reason}
      <View style={styles.row}>
        {edit}
        {arrive}
      </View>
    </>
  ) : (
    <>
      {edit}
      {reason}
      {arrive}
    </>
  );
}

/** An order that the customer comes for. */
export function OrderTile({ order, deeds }: Props & { deeds: OrderDeeds }) {
  const { deliveryMethod, isOrderCompleted } = order;
  const isLane = deliveryMethod === DeliveryMethods.GORVANE;
  // An empty string unless the order is picked up in the store and still has to be paid, so it
  // also decides whether the barcode is drawn at all.
  const code = getRegisterCode(order);
  return (
    <TileCard title={getWayNames(deliveryMethod).order} order={order} brand={isLane ? colors.yellowGreen : undefined}>
      <StoreRow order={order} />
      {code ? <RegisterCode code={code} /> : null}
      <Standing order={order} />
      <View style={styles.buttons}>
        {isOrderCompleted ? (
          <OutlinedButton onPress={() => deeds.view(order)} testID="view_my_order_button">
            View My Order
          </OutlinedButton>
        ) : (
          <PendingDeeds order={order} deeds={deeds} />
        )}
        {needsSpot(order) && (
          <PanelButton onPress={() => deeds.checkIn(order)} testID="tell_us_where_you_parked_bttn">
            Tell Us Where You Parked
          </PanelButton>
        )}
        <TextButton
          style={styles.help}
          containerStyle={styles.linkContent}
          contentStyle={styles.linkText}
          onPress={() => deeds.explain(order)}
          testID="how_do_i_find_my_order_bttn"
        >
          HOW DO I FIND MY ORDER?
        </TextButton>
      </View>
    </TileCard>
  );
}

const PICTURE = 44;

/**
 * Negative margins let the text buttons keep their full touch height while taking less room: the
 * link counts for 16 less than touchSize, the help button for 12 less.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap },
  picture: { width: PICTURE, height: PICTURE },
  texts: { flex: 1, gap: 2 },
  // As tall as a finger needs, and no taller in the tile than its line.
  link: { height: touchSize, marginVertical: -8, alignSelf: 'flex-start' },
  linkContent: { flex: 1, justifyContent: 'center' },
  linkText: { ...textStyles.caption, letterSpacing: 0.5 },
  register: { alignItems: 'center', gap: 8 },
  strong: textStyles.heading,
  standing: { flexDirection: 'row', gap, padding: 12, borderRadius: innerRadius, backgroundColor: colors.concrete },
  time: { ...textStyles.heading, ...font(Weights.Bold), textTransform: 'uppercase' },
  paid: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4 },
  paidText: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.darkGreen },
  spot: { alignItems: 'center' },
  // Stands at the foot of the tile, however tall its neighbours are.
  buttons: { marginTop: 'auto', gap },
  reason: { ...textStyles.small, textAlign: 'center' },
  help: { height: touchSize, marginVertical: -6, alignSelf: 'center' },
});
