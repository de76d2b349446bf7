import { useEffect } from 'react';
import { CloseButton } from '../common/CloseButton';
import { PageFace } from '../common/PageFace';
import { storeLabel } from '../common/storeLabel';
import { DeliveryMethods, PlainLocalStorage } from '../foundation/constants';
import { getPlainItem } from '../foundation/localStorage';
import { navigateAction } from '../router/actions';
import type { ScreenProps } from '../router/types';
import { showAndroidLocationDisclaimerAction } from '../state/actions/deviceSettings';
import { setTemporaryOrderDeliveryMethodAction } from '../state/actions/orderSetup';
import { setFromOrderFlowAction } from '../state/actions/stores';
import { useAppDispatch, useAppSelector } from '../state/hooks';

/** Has the store selection say once what the location is for, before Android asks for it. */
function useLocationDisclosure() {
  const dispatch = useAppDispatch();
  const isUnknown = useAppSelector(state => state.deviceSettings.showLocationDisclaimer === undefined);
  useEffect(() => {
    if (!isUnknown) return;
    getPlainItem<boolean>(PlainLocalStorage.LOCATION_DISCLOSURE_SHOWN).then(
      isShown => dispatch(showAndroidLocationDisclaimerAction(isShown !== true)),
      () => {},
    );
  }, [dispatch, isUnknown]);
}

/** Where every order begins. */
export function StartOrderScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const store = useAppSelector(state => state.orderSetup.orderSelectedStore);
  useLocationDisclosure();

  const selectStore = () => {
    dispatch(setTemporaryOrderDeliveryMethodAction(DeliveryMethods.IN_STORE_PICKUP));
    dispatch(setFromOrderFlowAction(true));
    navigation.navigate({
      routeName: 'SelectStore',
      key: 'SelectStore',
      params: { routeBack: 'OrderBag', slideUp: true },
      // Whoever comes from the recent stores, because there are none, would find them again.
      action: navigateAction({ routeName: 'StoreMapSwitcher' }),
    });
  };

  return (
    <PageFace
      picture="store"
      title={store ? 'Your store is set' : 'Let’s start your order'}
      text={
        store
          ? `${storeLabel(store.storeNumber)}\n${store.address?.address ?? ''}`
          : 'Choose a store, and we have it ready when you come by.'
      }
      button={{ text: store ? 'Change Store' : 'Start Order', onPress: selectStore, testID: 'start_order_btn' }}
    />
  );
}
StartOrderScreen.navigationOptions = { title: 'Start Order', headerRight: <CloseButton /> };
