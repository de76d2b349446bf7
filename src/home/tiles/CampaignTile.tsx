/*
 * Draws one ad or campaign as a pressable picture and carries out what a tap on it means. A tap is
 * first reported to analytics, then counted for the network if isCounted allows it, and at last
 * followCampaign turns the ad into actions that are dispatched in order. The carousel on Home and
 * the ad block share this tile and tell it by the placement where it stands.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { useNavigationPress } from '#/common/hooks/debounce';
import { AdPicture } from '#/common/pictures/AdPicture';
import { colors } from '#/foundation/colors';
import { InternalRetailMediaAdType, RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { cardRadius } from '#/foundation/scale';
import { tapOnRetailMediaBannerAction } from '#/state/actions/menu/retailMedia';
import { isValidRetailMediaId, type RetailMediaAd } from '#/state/actions/menu/retailMediaRecord';
import { trackCarouselTileTap, trackPromoTileTapHomeRoot } from '#/state/analytics/menu';
import { useAppDispatch } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { followCampaign } from './followCampaign';

/** Only the ads of the outside network are counted by it. */
export const isCounted = ({ id, internalRetailMediaAdType }: RetailMediaAd) =>
  internalRetailMediaAdType === InternalRetailMediaAdType.CITRUS_AD && isValidRetailMediaId(id);

type Props = { retailMediaAd: RetailMediaAd; retailMediaAdPlacement: RetailMediaAdPlacementSpot };

/** The picture of a campaign or an ad, which leads to what it is about. */
export function CampaignTile({ retailMediaAd: ad, retailMediaAdPlacement: placement }: Props) {
  const dispatch = useAppDispatch();
  // The state is read at the moment of the tap. A selector would draw the tile again for changes
  // that don't show in it.
  const { getState } = useStore<RootState>();
  const press = useNavigationPress(() => {
    const { id, imageUrl, title, index, internalRetailMediaAdType } = ad;
    trackCarouselTileTap(imageUrl, title, internalRetailMediaAdType, index);
    // Compared with undefined because the first ad has index 0, which a plain truth test would
    // leave out.
    if (placement === RetailMediaAdPlacementSpot.HOME_AD_BLOCK && index !== undefined) {
      trackPromoTileTapHomeRoot(index, imageUrl);
    }
    if (isCounted(ad)) dispatch(tapOnRetailMediaBannerAction(id, ''));
    // The state is taken once, after the tap was counted, so the actions that follow are all
    // worked out from the same snapshot.
    for (const action of followCampaign(ad, getState())) dispatch(action);
  });
  return (
    <Pressable
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      accessibilityRole="button"
      accessibilityLabel={ad.title || 'Advertisement'}
      onPress={press}
    >
      <AdPicture ad={ad} style={styles.picture} />
    </Pressable>
  );
}

/** The pictures are drawn for it. */
export const CAMPAIGN_RATIO = 311 / 203;

/**
 * The picture takes its height from its width: at 311 wide it is 203 high.
 */
const styles = StyleSheet.create({
  card: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.whiteTwo },
  pressed: { opacity: 0.9 },
  picture: { width: '100%', aspectRatio: CAMPAIGN_RATIO },
});
