/*
 * Draws a help link that opens the call modal for the order's store. A press with the phone number
 * at hand opens the modal at once; otherwise it requests the pickup details and waits, with the
 * link disabled and a spinner beside it. The end of that load, seen through the order's
 * isLoadingDetails, finishes the press with the modal, an error dialog, or nothing when the screen
 * is no longer in front.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { TextButton } from '#/common/buttons/TextButton';
import { useChange } from '#/common/hooks/useChange';
import { useIsInFront } from '#/common/hooks/useIsInFront';
import { colors } from '#/foundation/colors';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { dialogError } from '#/foundation/errors';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenProps } from '#/router/types';
import { getPickupDetailsAction, openCallStoreModalAction } from '#/state/actions/tracking/curbsideCheckIn';
import { errorModalOpenAction } from '#/state/epics/failure';
import { useAppDispatch } from '#/state/hooks';
import { useCheckIn } from './useCheckIn';

const unknownNumber = dialogError(
  'No Phone Number',
  'We don’t know the phone number of this store. Please come inside if you need help.',
);

type Props = ScreenProps & { onPress: () => void };

/** Without the store's number it asks for that first. */
export function CallStoreButton({ navigation, onPress }: Props) {
  const dispatch = useAppDispatch();
  const { orderId, storeNumber, order } = useCheckIn(navigation);
  const [isWaiting, setIsWaiting] = useState(false);
  const isInFront = useIsInFront(navigation);
  const phoneNumber = order?.details?.store.phoneNumber;

  const call = () => {
    onPress();
    captureSentryBreadcrumb('async_action_CallStoreButton', APPLICATION_ACTION);
    // Without an orderId there is nothing to load, so the modal is asked for even with an
    // undefined number.
    if (phoneNumber || !orderId) return openCallStoreModalAction(phoneNumber);
    setIsWaiting(true);
    dispatch(getPickupDetailsAction(orderId, storeNumber, { isAwaited: true }));
  };
  // Takes up only a load that ends while this button waits. One that began elsewhere, such as on
  // the focus of CurbsideCheckInScreen, finds isWaiting false and is passed over.
  useChange(order?.isLoadingDetails, isLoading => {
    if (isLoading || !isWaiting) return;
    setIsWaiting(false);
    // isWaiting is cleared before this check, so the link works again for a customer who left and
    // comes back.
    if (!isInFront) return;
    // unknownNumber is for a load that brought no number and left no error on the order.
    if (phoneNumber) openCallStoreModalAction(phoneNumber);
    else if (!order?.error) dispatch(errorModalOpenAction({ error: unknownNumber, confirmText: 'OK' }));
  });

  return (
    <View style={styles.row}>
      <Text style={textStyles.body}>Need Help? </Text>
      <TextButton
        style={styles.link}
        containerStyle={styles.content}
        contentStyle={styles.label}
        disabled={isWaiting}
        onPress={call}
        testID="call_store_button"
      >
        CALL THE STORE
      </TextButton>
      {isWaiting && <ActivityIndicator style={styles.sign} color={colors.red} accessibilityLabel="Loading" />}
    </View>
  );
}

/**
 * The sign takes no room in the centred row: 8 on its left and the 20 of a small ActivityIndicator
 * against -28 on its right make 0.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { height: touchSize },
  content: { flex: 1, justifyContent: 'center' },
  label: { ...textStyles.heading, textDecorationLine: 'underline' },
  // The words stay where they are.
  sign: { marginLeft: 8, marginRight: -28 },
});
