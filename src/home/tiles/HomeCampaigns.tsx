/*
 * Draws the carousel of campaigns on Home and reports which slides were seen. The ads come from
 * the store; if there are none once loading is over, a default campaign from the preferences takes
 * their place. The carousel tells useImpressions about the slide it has settled on, and that hook
 * keeps the set of slides already reported. While the ads are on their way an empty slide is
 * drawn, and if nothing is left to show, nothing is.
 */
import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useChange } from '#/common/hooks/useChange';
import { useIsInFront } from '#/common/hooks/useIsInFront';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { PaginationDots } from '#/common/pictures/PaginationDots';
import { colors } from '#/foundation/colors';
import { RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { parseDefaultCampaign } from '#/foundation/homeOrderHelpers';
import { getDeviceWidth } from '#/foundation/layout';
import { cardRadius, gap, sideMargin } from '#/foundation/scale';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { viewRetailMediaAdvertismentAction } from '#/state/actions/menu/retailMedia';
import { getRetailMediaAdsForPlacement } from '#/state/actions/menu/retailMediaRecord';
import { trackCarouselTileView } from '#/state/analytics/menu';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { CAMPAIGN_RATIO, CampaignTile, isCounted } from './CampaignTile';

const { HOME_SCREEN } = RetailMediaAdPlacementSpot;

/** Each ad counts once for each time that Home comes into view. */
function useImpressions(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const ads = useAppSelector(state =>
    getRetailMediaAdsForPlacement(HOME_SCREEN, state.retailMediaAds.retailMediaAdsMap),
  );
  // Holds positions, not ids. It must be emptied when the ads change, or a new ad at position 2
  // would pass for the one seen there before. A ref will do, since nothing drawn depends on it.
  const seen = useRef(new Set<number>());
  const forget = () => seen.current.clear();
  useNavigationEvent(navigation, 'didFocus', forget);
  useChange(ads, forget);

  const logRetailMediaImpression = (index: number) => {
    // The default campaign isn't among the ads: it is shown when that list is empty, so ads[0] is
    // undefined and no view is reported for it.
    const ad = ads[index];
    if (!ad || seen.current.has(index)) return;
    seen.current.add(index);
    // Analytics hears of any ad seen, while the action for the network is kept to those that
    // isCounted accepts.
    trackCarouselTileView(ad.imageUrl, ad.title, ad.internalRetailMediaAdType, index);
    if (isCounted(ad)) dispatch(viewRetailMediaAdvertismentAction(ad.id));
  };
  return { ads, logRetailMediaImpression };
}

/** What is new at the chain. */
export function HomeCampaigns({ navigation }: { navigation: Navigation }) {
  const { ads, logRetailMediaImpression } = useImpressions(navigation);
  const preferences = useAppSelector(state => state.session.preferences);
  // An empty list that has arrived counts as an answer and ends the waiting, as an error does.
  // Just a missing entry without an error means that the ads are still to come.
  const isComing = useAppSelector(
    ({ retailMediaAds: { retailMediaAdsMap, error } }) => !retailMediaAdsMap[HOME_SCREEN] && !error,
  );
  const isInFront = useIsInFront(navigation);
  // The setting is text, so "TRUE" and "true" both switch the movement on, and a missing one
  // leaves it off.
  const isMoving = useAppSelector(state => state.session.enableHomeCarouselAutoScroll?.toLowerCase() === 'true');
  // A missing setting gives NaN and an empty one 0; both become undefined, so that no useless
  // interval reaches the carousel. "5000" becomes 5000.
  const interval = useAppSelector(state => Number(state.session.homeCarouselAutoScrollInterval) || undefined);
  // The default campaign waits until the ads have failed to come, or it would flash up before
  // them. The memo keeps its newly built array the same from one render to the next.
  const shown = useMemo(() => {
    const campaign = parseDefaultCampaign(preferences);
    if (ads.length > 0 || isComing || !campaign) return ads;
    return [{ ...campaign, actionDestination: campaign.actionDestination ?? '' }];
  }, [ads, isComing, preferences]);

  // While the ads load, an empty slide keeps their place, so that what stands below doesn't move.
  if (shown.length === 0) {
    return (
      isComing && (
        <View>
          <View style={styles.coming} />
          <PaginationDots length={1} activeSlide={0} />
        </View>
      )
    );
  }
  // The slides move on by themselves just while Home is in front, so no views are reported from
  // behind another screen by autoplay.
  return (
    <CarouselWithDots
      // A new carousel for a new number of slides: the old one would stop halfway between two.
      key={shown.length}
      data={shown}
      renderItem={ad => (
        <View style={styles.slide}>
          <CampaignTile retailMediaAd={ad} retailMediaAdPlacement={HOME_SCREEN} />
        </View>
      )}
      loop
      itemWidth={SLIDE}
      inactiveSlideScale={1}
      autoplay={isMoving && isInFront}
      autoplayInterval={interval}
      onSnapToItem={logRetailMediaImpression}
      testID="campaign_tile_carousel"
    />
  );
}

/**
 * Half a gap of padding on either side leaves the picture exactly WIDTH wide and sets neighbours
 * one gap apart. With a gap of 8, a slide is WIDTH + 8 and loses 4 on each side. The device width
 * is read once, when the module loads.
 */
const WIDTH = getDeviceWidth() - 2 * sideMargin;
const SLIDE = WIDTH + gap;

const styles = StyleSheet.create({
  slide: { paddingHorizontal: gap / 2 },
  coming: {
    aspectRatio: CAMPAIGN_RATIO,
    marginHorizontal: sideMargin,
    borderRadius: cardRadius,
    backgroundColor: colors.whiteTwo,
  },
});
