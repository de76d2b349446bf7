import { StyleSheet } from 'react-native';
import { cityLine } from '#/foundation/cityLine';
import { isStoreTimeInLocalTimeZone } from '#/foundation/commonUtils';
import {
  OrderConfigurationFlow,
  setOrderConfigurationAction,
  setTemporaryOrderStoreAction,
} from '#/state/actions/bag/orderSetup';
import type { Store, StoreTimeZone } from '#/state/actions/stores/stores';
import { useAppDispatch } from '#/state/hooks';
import storeConfirmationDialog from '../../images/storeConfirmationDialog.png';
import { LocalImage } from '../pictures/LocalImage';
import { ButtonPair } from './ButtonPair';
import { DialogBody, DialogTitle } from './dialogParts';
import { StorePinMap } from './StorePinMap';
import { ClosedNote, StoreAddress, StoreHint, StoreNote, StoreNumber } from './storeParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';

/** Times are the store's, so the customer is told when its clock is another one. */
function TimeZoneNote({ timeZone }: { timeZone?: StoreTimeZone | null }) {
  if (isStoreTimeInLocalTimeZone(timeZone?.timeZoneMobileAbbreviation)) return null;
  return <StoreNote text={`This Ruvo is located in ${timeZone?.timeZoneAbbreviation ?? 'another'} time zone`} />;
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
        <LocalImage source={storeConfirmationDialog} style={styles.picture} aria-hidden />
        <StoreNumber storeNumber={storeNumber} />
        <StoreAddress lines={[address?.address, address?.crossRoadsText, cityLine(address ?? {})]} />
        <StoreHint text={locationDescription} />
        <ClosedNote store={orderStore} />
        <TimeZoneNote timeZone={timeZone} />
      </DialogBody>
      <ButtonPair isRow main={{ text: 'Confirm', onPress: confirm }} other={{ text: 'Change', onPress: dismiss }} />
    </>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: 20 },
  picture: { width: 75, height: 50, marginTop: 12 },
});
