import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CloseButton } from '../common/CloseButton';
import { LocalImage } from '../common/LocalImage';
import { PanelButton } from '../common/PanelButton';
import { storeLabel } from '../common/storeLabel';
import { colors } from '../foundation/colors';
import { DeliveryMethods, PlainLocalStorage } from '../foundation/constants';
import { font, Weights } from '../foundation/fonts';
import { getPlainItem } from '../foundation/localStorage';
import { pillRadius, textStyles } from '../foundation/scale';
import { Text } from '../foundation/Text';
import picture from '../images/onboarding/order.png';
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
    <ScrollView contentContainerStyle={styles.screen}>
      <LocalImage source={picture} style={styles.picture} aria-hidden />
      <Text style={styles.title} accessibilityRole="header">
        {store ? 'Your store is set' : 'Let’s start your order'}
      </Text>
      <Text style={styles.text}>
        {store
          ? `${storeLabel(store.storeNumber)}\n${store.address?.address ?? ''}`
          : 'Choose a store, and we have it ready when you come by.'}
      </Text>
      <PanelButton style={styles.button} onPress={selectStore} testID="start_order_btn">
        {store ? 'Change Store' : 'Start Order'}
      </PanelButton>
    </ScrollView>
  );
}
StartOrderScreen.navigationOptions = { title: 'Start Order', headerRight: <CloseButton /> };

const styles = StyleSheet.create({
  screen: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  picture: { width: 220, height: 220, borderRadius: pillRadius },
  title: { ...textStyles.title, marginTop: 28, textAlign: 'center' },
  text: { ...textStyles.heading, ...font(Weights.Regular), marginTop: 8, color: colors.gray, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 28 },
});
