import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { BackButton } from '#/common/buttons/BackButton';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { useChange } from '#/common/hooks/useChange';
import { FadingView } from '#/common/pictures/FadingView';
import { Trouble } from '#/common/stores/Trouble';
import { colors } from '#/foundation/colors';
import { removeLeadingZeros } from '#/foundation/commonUtils';
import { DeliveryMethods, RuvoAppState } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { pillRadius, sideMargin } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import {
  OrderConfigurationFlow,
  setOrderConfigurationAction,
  setTemporaryOrderDeliveryMethodAction,
  setTemporaryOrderStoreAction,
} from '#/state/actions/bag/orderSetup';
import { auth0UniversalLoginAction } from '#/state/actions/session/login';
import { getStoreDetailAction } from '#/state/actions/stores/storeDetails';
import { parseStore, type Store } from '#/state/actions/stores/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isUnanswered } from '#/state/services/api/lostAnswers';
import { getOrderBlock } from '../storeTexts';
import { StoreDetailContent } from './StoreDetailContent';
import { OrderFooter, SignInFooter } from './StoreDetailFooter';

/** Not every record writes its number with the leading zeros. */
const isSameStore = (one: string, other: string | null | undefined) =>
  one !== '' && removeLeadingZeros(one) === removeLeadingZeros(other);

/** One store: where it is, what it offers, and the way to an order from there. */
export function StoreDetailScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { storeDetail, isLoading, error } = useAppSelector(state => state.storeDetails);
  const { authorized, ruvoAppState } = useAppSelector(state => state.session);
  const deviceUniqueId = useAppSelector(state => state.deviceSettings.deviceUniqueId);
  const top = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const [store] = useState(() => navigation.getParam<Store | null>('store', null) ?? parseStore(storeDetail));
  // The last record stays when another store can't be loaded.
  const isKnown = !!store && isSameStore(store.storeNumber, storeDetail.storeNumber);

  const load = () => {
    if (store) dispatch(getStoreDetailAction(store.storeNumber, authorized));
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);
  useChange(ruvoAppState, now => {
    if (now === RuvoAppState.ACTIVE) load();
  });

  const startOrder = () => {
    if (!store) return;
    dispatch(setTemporaryOrderDeliveryMethodAction(DeliveryMethods.IN_STORE_PICKUP));
    dispatch(setTemporaryOrderStoreAction(store));
    dispatch(setOrderConfigurationAction(OrderConfigurationFlow.SETUP));
  };

  return (
    <View style={styles.page}>
      <FadingView isVisible={isKnown} style={flex1}>
        {store && <StoreDetailContent record={storeDetail} store={store} />}
        {authorized ? (
          <OrderFooter whyOff={getOrderBlock(storeDetail)} onStartOrder={startOrder} />
        ) : (
          <SignInFooter onLogIn={prompt => dispatch(auth0UniversalLoginAction(deviceUniqueId, prompt))} />
        )}
      </FadingView>
      {error && !isKnown && (
        <View style={styles.trouble}>
          <Trouble
            kind={'name' in error && isUnanswered({ error: error.name }) ? 'storeOffline' : 'storeFailed'}
            onRetry={load}
          />
        </View>
      )}
      <LoadingIndicator isLoading={isLoading} />
      <View style={[styles.back, { top: top + 8 }]}>
        <BackButton />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  trouble: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  back: {
    position: 'absolute',
    left: sideMargin,
    width: 44,
    height: 44,
    borderRadius: pillRadius,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
  },
});
