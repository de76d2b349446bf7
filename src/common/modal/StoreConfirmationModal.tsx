import { StyleSheet, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { isStoreTimeInLocalTimeZone } from '../../foundation/commonUtils';
import { font } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';
import {
  OrderConfigurationFlow,
  setOrderConfigurationAction,
  setTemporaryOrderStoreAction,
} from '../../state/actions/orderSetup';
import type { Store, StoreTimeZone } from '../../state/actions/stores';
import { useAppDispatch } from '../../state/hooks';
import { Icon } from '../Icon';
import { ButtonPair } from './ButtonPair';
import { DialogBody, DialogTitle } from './dialogParts';
import { StorePinMap } from './StorePinMap';
import { StoreAddress, StoreHint, StoreNumber } from './storeParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';

/** Times are the store's, so the customer is told when its clock is another one. */
function TimeZoneNote({ timeZone }: { timeZone?: StoreTimeZone | null }) {
  if (isStoreTimeInLocalTimeZone(timeZone?.timeZoneMobileAbbreviation)) return null;
  return (
    <View style={styles.note}>
      <Icon name="clock" size={15} color={colors.charcoal} />
      <Text style={styles.noteText}>This Ruvo is located in {timeZone?.timeZoneAbbreviation} time zone</Text>
    </View>
  );
}

type Props = { orderStore: Store; stores?: readonly Store[] };

/** Asks whether an order is to come from this store, and then sets it up. */
export function StoreConfirmationModal({ orderStore, stores }: Props) {
  const dispatch = useAppDispatch();
  const { dismiss } = useDialogEnd();
  useOwnBack(dismiss);
  const { storeNumber, address, locationDescription, timeZone } = orderStore;

  const confirm = () => {
    dismiss();
    dispatch(setTemporaryOrderStoreAction(orderStore));
    dispatch(setOrderConfigurationAction(OrderConfigurationFlow.SETUP));
  };

  return (
    <>
      <StorePinMap store={orderStore} stores={stores} />
      <DialogBody style={styles.body}>
        <DialogTitle>Confirm Store</DialogTitle>
        <StoreNumber storeNumber={storeNumber} />
        <StoreAddress
          lines={[address?.address, address?.crossRoadsText, `${address?.city}, ${address?.state} ${address?.zip}`]}
        />
        <StoreHint text={locationDescription} />
        <TimeZoneNote timeZone={timeZone} />
        <ButtonPair isRow main={{ text: 'Confirm', onPress: confirm }} other={{ text: 'Change', onPress: dismiss }} />
      </DialogBody>
    </>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: 20 },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    gap: 6,
    marginTop: 16,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: colors.concrete,
  },
  noteText: { ...font(), flexShrink: 1, fontSize: 13, lineHeight: 18, color: colors.charcoal },
});
