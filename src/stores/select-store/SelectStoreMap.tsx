import { View } from 'react-native';
import { PageFooter } from '#/common/faces/PageFooter';
import { useReturn } from '#/common/hooks/useReturn';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { isPosition } from '#/foundation/distance';
import { flex1 } from '#/foundation/layout';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { clearStoreDetailAction } from '#/state/actions/stores/storeDetails';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { NO_ORDERS_NOW } from '../storeTexts';
import { StoreMap } from './StoreMap';
import { confirmStoreAction } from './useStorePress';

/** The map of the found stores, with the way on for who can order. */
export function SelectStoreMapScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const authorized = useAppSelector(state => state.session.authorized);
  const { selectedStore, storeMarkers } = useAppSelector(state => state.stores);

  const show = () => {
    dispatch(clearStoreDetailAction());
    captureSentryBreadcrumb('SelectStoreMapScreen: Display', APPLICATION_ACTION);
  };
  useNavigationEvent(navigation, 'didFocus', show);
  useReturn(show);

  const isChosen = isPosition(selectedStore?.coords);
  const canOrder = isChosen && selectedStore?.orderingAvailable === true;
  const whyNot = () => {
    if (isChosen) return NO_ORDERS_NOW;
    return storeMarkers.length > 0 ? 'Choose a store on the map.' : 'Search for a place first.';
  };
  const selectStore = () => {
    captureSentryBreadcrumb('SelectStoreMapScreen: Select Store', USER_ACTION_BUTTON_CLICK);
    if (selectedStore) dispatch(confirmStoreAction(selectedStore));
  };

  return (
    <View style={flex1}>
      <StoreMap navigation={navigation} />
      {authorized && (
        <PageFooter
          main={{ text: 'Select This Store', onPress: selectStore, testID: 'select_store_bttn' }}
          whyOff={!canOrder && whyNot()}
        />
      )}
    </View>
  );
}
