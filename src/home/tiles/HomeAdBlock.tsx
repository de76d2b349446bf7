/*
 * Lists the ads of the HOME_AD_BLOCK placement below one another, each as a CampaignTile that gets
 * the placement along for its tracking. Without ads it draws nothing at all, not even the padded
 * block.
 */
import { StyleSheet, View } from 'react-native';
import { RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { gap, sideMargin } from '#/foundation/scale';
import { getRetailMediaAdsForPlacement } from '#/state/actions/menu/retailMediaRecord';
import { useAppSelector } from '#/state/hooks';
import { CampaignTile } from './CampaignTile';

const { HOME_AD_BLOCK } = RetailMediaAdPlacementSpot;

export function HomeAdBlock() {
  const ads = useAppSelector(state =>
    getRetailMediaAdsForPlacement(HOME_AD_BLOCK, state.retailMediaAds.retailMediaAdsMap),
  );
  if (ads.length === 0) return null;
  // The address of the picture serves as the key, so it has to be unique within the placement.
  return (
    <View style={styles.block}>
      {ads.map(ad => (
        <CampaignTile key={ad.imageUrl} retailMediaAd={ad} retailMediaAdPlacement={HOME_AD_BLOCK} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap, paddingHorizontal: sideMargin } });
