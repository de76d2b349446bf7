/*
 * Shows a tile that warns of coming changes to the customer's favorites, recent items or both, and
 * opens a dialog with the details when tapped. What it says comes from the store: the two item
 * lists decide which names appear, and the session's preferences give the end date and whether the
 * notice is enabled. It draws nothing unless all of these have something to tell.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { recentAndFavoriteCalloutEnabled, recentAndFavoriteCalloutEndDate } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { hasPartiallyMappedItems } from '#/foundation/homeOrderHelpers';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { noAction } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Until when items stay saved that the new menu has no longer as they were. */
export function RecentFavoritesCallOutTileScreen({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.session.preferences);
  const hasFavorites = useAppSelector(state => hasPartiallyMappedItems(state.home.favoriteMenuItems));
  const hasRecents = useAppSelector(state => hasPartiallyMappedItems(state.home.recentMenuItems));
  const endDate = recentAndFavoriteCalloutEndDate(preferences);
  // Keeps a fixed order and leaves out what isn't affected. Both together read "FAVORITES and
  // RECENTS", one alone stands without the "and", and an empty array hides the tile.
  const lists = [...(hasFavorites ? ['FAVORITES'] : []), ...(hasRecents ? ['RECENTS'] : [])];
  // The date is needed as much as the lists, because the sentences in the tile and in the dialog
  // are built around it. This return has to stay below the hooks.
  if (lists.length === 0 || !endDate || !recentAndFavoriteCalloutEnabled(preferences)) return null;

  // Uses the endDate of the same draw as the tile, so both name the same day.
  const onPressRecentFavCalloutLearnMore = () =>
    dispatch(
      openModalAction('CONFIRMATION_MODAL', {
        title: 'Keeping Things Fresh',
        content: `We’re upgrading our menu data. Reorder any Favorites & Recents marked “Start Order” by ${endDate} to keep it here for easy reordering.`,
        isConfirmationModal: false,
        action: noAction(),
      }),
    );
  return (
    <Pressable style={[styles.box, style]} accessibilityRole="button" onPress={onPressRecentFavCalloutLearnMore}>
      <Text style={styles.note}>
        We’re making changes to your <Text style={styles.lists}>{lists.join(' and ')}</Text> on {endDate}.
      </Text>
      <Text style={styles.more}>LEARN MORE</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    minHeight: touchSize,
    marginHorizontal: sideMargin,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: cardRadius,
    borderColor: colors.separator,
    backgroundColor: colors.white,
  },
  note: { ...textStyles.small, flex: 1, color: colors.charcoal },
  lists: font(Weights.Bold),
  more: { ...textStyles.caption, color: colors.red },
});
