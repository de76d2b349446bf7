import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { BackButton } from '#/common/buttons/BackButton';
import { isOffline } from '#/common/faces/FailedFace';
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
import type { RootState } from '#/state/storeRef';
import { StoreDetailContent } from './StoreDetailContent';
import { OrderFooter, SignInFooter } from './StoreDetailFooter';

const mapState = ({
  storeDetails,
  session,
  deviceSettings,
}: Pick<RootState, 'storeDetails' | 'session' | 'deviceSettings'>) => ({
  storeDetail: storeDetails.storeDetail,
  isLoading: storeDetails.isLoading,
  error: storeDetails.error,
  authorized: session.authorized,
  applicationState: session.ruvoAppState,
  deviceUniqueId: deviceSettings.deviceUniqueId,
});

const mapDispatch = {
  getStoreDetail: getStoreDetailAction,
  auth0UniversalLogin: auth0UniversalLoginAction,
  setTemporaryOrderDeliveryMethod: setTemporaryOrderDeliveryMethodAction,
  setTemporaryOrderStore: setTemporaryOrderStoreAction,
  setOrderConfiguration: setOrderConfigurationAction,
};

type Props = ScreenProps & ReturnType<typeof mapState> & typeof mapDispatch;

/** Not every record writes its number with the leading zeros. */
const isSameStore = (one: string, other: string | null | undefined) =>
  one !== '' && removeLeadingZeros(one) === removeLeadingZeros(other);

/** One store: where it is, what it offers, and the way to an order from there. */
export function StoreDetails(props: Props) {
  const { navigation, storeDetail, isLoading, error, authorized } = props;
  const top = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const [store] = useState(() => navigation.getParam<Store | null>('store', null) ?? parseStore(storeDetail));
  // The last record stays when another store can't be loaded.
  const isKnown = !!store && isSameStore(store.storeNumber, storeDetail.storeNumber);

  const load = () => {
    if (store) props.getStoreDetail(store.storeNumber, authorized);
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);
  useChange(props.applicationState, now => {
    if (now === RuvoAppState.ACTIVE) load();
  });

  const startOrder = () => {
    if (!store) return;
    props.setTemporaryOrderDeliveryMethod(DeliveryMethods.IN_STORE_PICKUP);
    props.setTemporaryOrderStore(store);
    props.setOrderConfiguration(OrderConfigurationFlow.SETUP);
  };

  return (
    <View style={styles.page}>
      <FadingView isVisible={isKnown} style={flex1}>
        {store && <StoreDetailContent record={storeDetail} store={store} />}
        {authorized ? (
          <OrderFooter
            canOrder={storeDetail.orderingAvailable === true && storeDetail.isStoreOpen === true}
            onStartOrder={startOrder}
          />
        ) : (
          <SignInFooter onLogIn={prompt => props.auth0UniversalLogin(props.deviceUniqueId, prompt)} />
        )}
      </FadingView>
      {error && !isKnown && (
        <View style={styles.trouble}>
          <Trouble kind={'name' in error && isOffline(error.name) ? 'storeOffline' : 'storeFailed'} onRetry={load} />
        </View>
      )}
      <LoadingIndicator isLoading={isLoading} />
      <View style={[styles.back, { top: top + 8 }]}>
        <BackButton />
      </View>
    </View>
  );
}

export const StoreDetailScreen = connect(mapState, mapDispatch)(StoreDetails);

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
