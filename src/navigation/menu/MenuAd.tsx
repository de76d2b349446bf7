import { StyleSheet, View } from 'react-native';
import { ApplicationAdView } from '#/common/pictures/ApplicationAd';
import { RETAIL_MEDIA_AD_DEFAULT_BANNER_IMAGE, RetailMediaAdPlacementSpot } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import { getDefaultRetailMediaAd } from '#/state/actions/menu/retailMediaRecord';
import { useAppSelector } from '#/state/hooks';

const usualPicture = getDefaultRetailMediaAd(RETAIL_MEDIA_AD_DEFAULT_BANNER_IMAGE);

export function MenuAd({ navigation }: ScreenProps) {
  const altCustomerId = useAppSelector(state => state.customer.altCustomerId);
  return (
    <View style={styles.place}>
      <ApplicationAdView
        retailMediaAdPlacement={RetailMediaAdPlacementSpot.APPLICATION_MENU}
        defaultRetailMediaAd={usualPicture}
        altCustomerId={altCustomerId ?? undefined}
        firebaseScreen={navigation.getParam('firebaseScreen', 'ApplicationMenu')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: { paddingTop: 16 } });
