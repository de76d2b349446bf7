import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { DelayValue, RetailMediaAdPlacementSpot, RetailMediaAdType } from '#/foundation/constants';
import { cardRadius } from '#/foundation/scale';
import { openOutsideLink } from '#/platform/outsideLinks';
import { navigateAction } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { orderStart } from '#/state/actions/bag/ways';
import {
  searchForRetailMediaAdsAction,
  setSelectedRetailMediaAdAction,
  tapOnRetailMediaBannerAction,
  viewRetailMediaAdvertismentAction,
} from '#/state/actions/menu/retailMedia';
import {
  getRetailMediaAdReduxStoreKey,
  getRetailMediaAdsForPlacement,
  isValidRetailMediaId,
  type RetailMediaAd,
} from '#/state/actions/menu/retailMediaRecord';
import { trackComponentTap } from '#/state/analytics/interactions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useButtonPress } from '../hooks/debounce';
import { useChange } from '../hooks/useChange';
import { AdPicture } from './AdPicture';

export const ANIMATION_OUTPUT_RANGE_MAX = 88;

type Props = {
  retailMediaAdPlacement: RetailMediaAdPlacementSpot;
  retailMediaAdPlacementCategory?: string;
  retailMediaAdStoreNumber?: string | null;
  /** For a place without ads; all there is for the place "default". */
  defaultRetailMediaAd?: RetailMediaAd;
  /** Takes over what a press leads to. */
  onRetailMediaAdPress?: (ad: RetailMediaAd) => void;
  /** Makes room for itself when there is an ad. */
  showWithAnimation?: boolean;
  /** Searches anew whenever its page comes into view. */
  shouldRefreshContent?: boolean;
  /** Of its page. */
  navigation?: Navigation;
  altCustomerId?: string;
  firebaseScreen?: string;
};

/** The first ad of a place. One that is counted under the same id, or not at all, doesn't take the place of the shown one. */
function useShownAd(props: Props) {
  const { retailMediaAdPlacement: placement, retailMediaAdPlacementCategory: category } = props;
  const key = getRetailMediaAdReduxStoreKey(placement, category);
  const [first] = useAppSelector(state => getRetailMediaAdsForPlacement(key, state.retailMediaAds.retailMediaAdsMap));
  const ad = first ?? props.defaultRetailMediaAd;
  const [shown, setShown] = useState(ad);
  if (ad?.id !== shown?.id) setShown(ad);
  return { ad: shown, hasAds: first !== undefined };
}

/** Asks for the ads of the place, and again when the customer comes back to the page. */
function useSearch(props: Props, hasAds: boolean) {
  const dispatch = useAppDispatch();
  const { navigation, shouldRefreshContent = false, retailMediaAdPlacement: placement } = props;
  const search = useEffectEvent(() => {
    if (placement === RetailMediaAdPlacementSpot.DEFAULT) return;
    const { retailMediaAdPlacementCategory: category, retailMediaAdStoreNumber: storeNumber } = props;
    dispatch(searchForRetailMediaAdsAction(placement, category, storeNumber));
  });
  const comeBack = useEffectEvent(() => {
    if (shouldRefreshContent || !hasAds) search();
  });
  useEffect(() => {
    search();
    let wasLeft = false;
    const leaving = navigation?.addListener('didBlur', () => {
      wasLeft = true;
    });
    const coming = navigation?.addListener('didFocus', () => {
      if (wasLeft) comeBack();
    });
    return () => {
      leaving?.remove();
      coming?.remove();
    };
  }, [navigation]);
}

/** Until the first search has ended: an ad that came later would push away what the customer is about to tap. */
function useKeptPlace({ retailMediaAdPlacement, showWithAnimation = false }: Props) {
  const [isKept, setIsKept] = useState(
    !showWithAnimation && retailMediaAdPlacement !== RetailMediaAdPlacementSpot.DEFAULT,
  );
  const isSearching = useAppSelector(state => state.retailMediaAds.isLoading);
  useChange(isSearching, () => {
    if (!isSearching) setIsKept(false);
  });
  return isKept;
}

/** Lets the first ad grow into its place. Later ones take it at once. */
function useGrowth(isAnimated: boolean) {
  const height = useRef(new Animated.Value(0)).current;
  const opacity = useRef(new Animated.Value(0)).current;
  const move = (value: Animated.Value) =>
    Animated.timing(value, {
      toValue: 1,
      duration: DelayValue.HALF_SECOND,
      easing: Easing.linear,
      useNativeDriver: false,
    });
  const maxHeight = height.interpolate({ inputRange: [0, 1], outputRange: [0, ANIMATION_OUTPUT_RANGE_MAX] });
  return {
    grow: () => Animated.sequence([move(height), move(opacity)]).start(),
    style: isAnimated && { maxHeight, opacity },
  };
}

/** An ad for the place, as wide as that is. */
export function ApplicationAdView(props: Props) {
  const dispatch = useAppDispatch();
  const { ad, hasAds } = useShownAd(props);
  const { grow, style } = useGrowth(props.showWithAnimation === true);
  const isPlaceKept = useKeptPlace(props);
  useSearch(props, hasAds);

  const show = useEffectEvent(() => {
    grow();
    if (isValidRetailMediaId(ad?.id)) dispatch(viewRetailMediaAdvertismentAction(ad.id));
  });
  useEffect(() => {
    if (!ad) return;
    // An ad that is gone within half a second was not seen.
    const timer = setTimeout(() => show(), DelayValue.HALF_SECOND);
    return () => clearTimeout(timer);
  }, [ad]);

  const follow = (shown: RetailMediaAd) => {
    const { retailMediaAdType: type, actionDestination } = shown;
    if (type === RetailMediaAdType.CATEGORY || type === RetailMediaAdType.MENU_ITEM) {
      dispatch(setSelectedRetailMediaAdAction(shown));
      dispatch(navigateAction(orderStart));
    } else if (type === RetailMediaAdType.EXTERNAL_LINK && actionDestination) {
      // An address that the phone can't open leads nowhere.
      openOutsideLink(actionDestination).catch(() => {});
    }
  };
  const press = useButtonPress(() => {
    if (!ad) return;
    if (isValidRetailMediaId(ad.id)) dispatch(tapOnRetailMediaBannerAction(ad.id));
    if (props.retailMediaAdPlacement === RetailMediaAdPlacementSpot.APPLICATION_MENU) {
      trackComponentTap({
        firebaseScreen: props.firebaseScreen,
        alt_customer_id: props.altCustomerId,
        component_type: 'hamburger menu banner',
        image: `${ad.imageUrl.split('/').at(-1) || 'banner'} 1125x282`,
      });
    }
    if (props.onRetailMediaAdPress) props.onRetailMediaAdPress(ad);
    else follow(ad);
  });

  if (!ad?.imageUrl) return isPlaceKept && <View style={[styles.card, styles.picture]} />;
  return (
    <Animated.View style={[styles.card, style]}>
      <Pressable accessibilityRole="button" accessibilityLabel={ad.title || 'Advertisement'} onPress={press}>
        <AdPicture ad={ad} style={styles.picture} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.whiteRock },
  // Their texts must not be cut on small phones.
  picture: { width: '100%', aspectRatio: 1125 / 282 },
});
