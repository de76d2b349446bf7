import { ScrollView, StyleSheet } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { TextButton } from '#/common/buttons/TextButton';
import { cityLine } from '#/foundation/cityLine';
import { CurbsideProgressStep } from '#/foundation/constants';
import { getCurbsideTimeString } from '#/foundation/formatters';
import { gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { trackCurbsideCheckInPress, trackCurbsideInStoreEditPress } from '#/state/analytics/pickup';
import { CURBSIDE_CHECK_IN_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { CallStoreButton } from '../CallStoreButton';
import { CurbsideProgressBar } from '../CurbsideProgressBar';
import { openConfirmationModal } from '../openConfirmationModal';
import { useCheckIn } from '../useCheckIn';

const onScreen = { app_screen_view: CURBSIDE_CHECK_IN_ORDER_SCREEN };

/** Where the order waits, and when: the way in for somebody who isn't there yet. */
export function CheckInOrderScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { orderId, storeNumber, order } = useCheckIn(navigation);
  const details = order?.details;
  if (!details || !orderId) return null;
  const { address, phoneNumber } = details.store;

  const checkIn = () => {
    trackCurbsideCheckInPress();
    navigation.navigate(to('CurbsideCheckInArrive'));
  };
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
      <Text style={styles.text}>{getCurbsideTimeString(details.pickUpTime)}</Text>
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
        phoneNumber={phoneNumber}
        extendOnPress={() => trackCurbsideInStoreEditPress('Call the store', onScreen)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap, padding: sideMargin },
  title: { ...textStyles.heading, marginTop: 8 },
  text: { ...textStyles.body, textAlign: 'center' },
  wide: { alignSelf: 'stretch', marginTop: 8 },
  link: { height: touchSize },
  linkContent: { flex: 1, justifyContent: 'center' },
  linkText: { ...textStyles.small, textDecorationLine: 'underline' },
});
