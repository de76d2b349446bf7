/*
 * Shows which order the help is about and offers a call to the delivery company. The heading is
 * put together from two sources: the route's params give the title, order number and date, while
 * the delivery time comes from the current order in the state. The phone number comes from the
 * session's preferences and decides whether the call button can be used.
 */
import { StyleSheet, View } from 'react-native';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { callRuvoSupportCenter } from '#/common/stores/phoneCalls';
import { getDoorDashContactNumber } from '#/foundation/commonUtils';
import { DateFormat } from '#/foundation/constants';
import { getDateTimeWithFormattedTimeZone } from '#/foundation/dateUtils';
import { flex1 } from '#/foundation/layout';
import { sideMargin } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import { useAppSelector } from '#/state/hooks';
import { HelpHeading, orderHelpHeader } from './HelpHeading';
import { getHelpParams } from './helpParams';

/** Whoever brought the order answers for the way it came. */
export function DoorDashSupportScreen({ navigation }: ScreenProps) {
  // The number feeds both sides of the footer. When it is there, whyOff is false and the button
  // calls it; when it is missing, whyOff becomes the sentence that explains why there is no call.
  const number = getDoorDashContactNumber(useAppSelector(state => state.session.preferences));
  const deliveryTime = useAppSelector(state => state.currentOrder.currentOrder.delivery?.deliveryTime);
  const { orderDate, transactionIdToDisplay, selectedCategory } = getHelpParams(navigation);
  // The empty string is what HelpHeading takes as "no time": it then shows the day alone. With a
  // delivery time it gets a text such as "11:55 pm" and shows the day and the time together.
  const time = deliveryTime ? getDateTimeWithFormattedTimeZone(deliveryTime, DateFormat.H_MM_A) : '';
  return (
    <View style={flex1}>
      <View style={styles.heading}>
        <HelpHeading
          title={selectedCategory?.requestTypeTitle}
          number={transactionIdToDisplay}
          date={orderDate}
          time={time}
        />
      </View>
      <PageFace picture="delivery" title="DoorDash" text="Connect with DoorDash for immediate assistance." />
      <PageFooter
        main={{ text: 'Call DoorDash', onPress: () => callRuvoSupportCenter(number), testID: 'call_doordash_bttn' }}
        whyOff={!number && 'We don’t have their number right now. You’ll find it in the DoorDash app.'}
      />
    </View>
  );
}

DoorDashSupportScreen.navigationOptions = orderHelpHeader;

const styles = StyleSheet.create({ heading: { padding: sideMargin } });
