/*
 * Shows the customer's favorites or recent items as a list, with loading, empty and failed states
 * around it. `screen` tells the two uses apart and decides texts, row keys and the name given to
 * analytics. `useFace` loads on focus and picks what stands in for the list; the rows get their
 * actions from one shared `deeds` object. The items come in as a prop, while the failure flag is
 * read from the store.
 */
import { useEffectEvent } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { RecentFavoritesCallOutTileScreen } from '#/common/cells/RecentFavoritesCallOutTile';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { loadRecentAndFavoriteMenuItemsAction } from '#/state/actions/home/customerHome';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { trackErrorBanner } from '#/state/analytics/interactions';
import { ORDER_FAVOURITE_SCREEN, type RECENT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { EmptyMenuItemView } from './EmptyMenuItemView';
import { SavedItemRow } from './SavedItemRow';
import { useSavedItemDeeds } from './useSavedItemDeeds';

/** The rows say the same of themselves. */
const UNAVAILABLE = 'Item(s) no longer available.  Item(s) could be available at other stores.';

type Props = {
  navigation: Navigation;
  /** Null until they have come. */
  items: readonly FavoriteRecentMenuItem[] | null;
  screen: typeof ORDER_FAVOURITE_SCREEN | typeof RECENT_SCREEN;
};

/**
 * Gives the page to show instead of the list, or `false`. An empty list gives the empty view, and
 * null with a failure gives the retry page. Null without a failure gives `false`, which
 * `SavedItems` takes as still loading; a filled list gives `false` too and is simply shown.
 */
function useFace({ navigation, items, screen }: Props) {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(state => state.home.hasItemsError);
  const load = () => dispatch(loadRecentAndFavoriteMenuItemsAction());
  // An effect event, so that it reads the latest `items` and `hasFailed` whenever it runs. After a
  // failure it loads again even if older items are still there.
  const loadMissing = useEffectEvent(() => {
    if (!items || hasFailed) load();
  });
  useNavigationEvent(navigation, 'willFocus', () => {
    loadMissing();
    // Looks at the items already there when focus comes; while they are null, nothing is tracked.
    if (items?.some(({ isAvailable }) => isAvailable === false)) {
      trackErrorBanner({ app_screen_view: screen, alert_name: UNAVAILABLE, action: 'view' });
    }
  });

  const isFromFavorites = screen === ORDER_FAVOURITE_SCREEN;
  // Checked before the failure, so a reload that fails leaves the items already loaded on screen.
  if (items) {
    return items.length === 0 && <EmptyMenuItemView navigation={navigation} isFromFavorites={isFromFavorites} />;
  }
  return (
    hasFailed && (
      <PageFace
        picture="warning"
        title={`We couldn’t load your ${isFromFavorites ? 'favorites' : 'recent items'}`}
        text="Nothing of them is lost. Please try again in a moment."
        button={{ text: 'Try Again', onPress: load, testID: 'try_again_bttn' }}
      />
    )
  );
}

/**
 * Given to the list as a component, not an element, and so reads the disclaimer from the store
 * itself.
 */
function Notes() {
  const disclaimer = useAppSelector(state => state.menu.nutritionDisclaimer);
  return (
    <View style={styles.notes}>
      <Text style={textStyles.caption} accessibilityRole="header">
        Ingredient Information
      </Text>
      <Text style={textStyles.small}>{disclaimer}</Text>
    </View>
  );
}

/** What the customer had before, ready to be had again. */
export function SavedItems(props: Props) {
  const { items, screen } = props;
  const face = useFace(props);
  const deeds = useSavedItemDeeds(screen);
  // Names the field used as row key. An item without that id falls back to its index.
  const idName = screen === ORDER_FAVOURITE_SCREEN ? 'favoriteId' : 'orderMenuItemId';
  return (
    <PageArea isLoading={!items && !face} face={face}>
      <FlatList
        data={items}
        // A recent item stays the same row when it is saved.
        keyExtractor={(item, index) => String(item[idName] ?? index)}
        renderItem={({ item, index }) => <SavedItemRow item={item} index={index} deeds={deeds} />}
        ListHeaderComponent={<RecentFavoritesCallOutTileScreen style={styles.callOut} />}
        ListFooterComponent={Notes}
        contentContainerStyle={styles.list}
      />
    </PageArea>
  );
}

/**
 * The list sets no side padding, because the rows bring their own margin and the notes theirs.
 */
const styles = StyleSheet.create({
  callOut: { marginBottom: gap },
  list: { paddingTop: gap },
  notes: { gap: 8, paddingHorizontal: sideMargin, paddingTop: 16, paddingBottom: 32 },
});
