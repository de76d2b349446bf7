import { StyleSheet, View } from 'react-native';
import { cityLine } from '#/foundation/cityLine';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { navigateAction } from '#/router/actions';
import { showLoadingAction } from '#/state/actions/app/common';
import { orderStart } from '#/state/actions/bag/ways';
import { loadMenuAction } from '#/state/actions/menu/menu';
import { setFromRecentFavoritesAction } from '#/state/actions/stores/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { Icon } from '../pictures/Icon';
import { ButtonPair } from './ButtonPair';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { StorePinMap } from './StorePinMap';
import { StoreAddress, StoreHint, StoreNumber } from './storeParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';

const noStore = { coords: null, storeNumber: '', address: null };

/** The first item is in the bag: proposes the store of the last order. */
export function AddedToBagModal({ isHomeStartOrderTile = false }: { isHomeStartOrderTile?: boolean }) {
  const dispatch = useAppDispatch();
  const store = useAppSelector(state => state.orderSetup.orderSelectedStore) ?? noStore;
  const stores = useAppSelector(state => state.stores.storeMarkers);
  const showsNumber = useAppSelector(state => state.home.showStoreNumberPreference);
  const hint = useAppSelector(state => state.home.selectedStore?.locationDescription);
  const { dismiss } = useDialogEnd();
  useOwnBack(dismiss);

  const takeThisStore = () => {
    if (isHomeStartOrderTile) {
      dispatch(showLoadingAction());
      dispatch(loadMenuAction(false));
    } else dispatch(setFromRecentFavoritesAction(false));
    dismiss();
  };
  const change = () => {
    dismiss();
    dispatch(setFromRecentFavoritesAction(true));
    dispatch(navigateAction(orderStart));
  };

  const { address, storeNumber } = store;
  return (
    <>
      <DialogBody>
        <DialogTitle>Store Confirmation</DialogTitle>
        <DialogText>Would you like to order store pickup from the store your last order came from?</DialogText>
        <View style={styles.method}>
          <Icon name="bag" size={22} color={colors.red} />
          <Text style={styles.methodText}>STORE PICKUP</Text>
        </View>
        <StorePinMap store={store} stores={stores} />
        {showsNumber && <StoreNumber storeNumber={storeNumber} />}
        <StoreAddress
          lines={[address?.address, address?.crossRoadsText, cityLine({ city: address?.city, state: address?.state })]}
        />
        <StoreHint text={hint} />
      </DialogBody>
      <ButtonPair
        main={{ text: 'Use This Store for Pickup', onPress: takeThisStore }}
        other={{ text: 'Change Store or Order Type', onPress: change }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  method: { flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: 12 },
  methodText: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.heavyMetal },
});
