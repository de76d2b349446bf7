/*
 * Draws a heart that makes a menu item a favorite or takes it back. The item says what is saved,
 * `useAtOnce` gives what to show meanwhile, and `deeds` does the work. Saving goes ahead on the
 * press, while removing is put as a question first.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { isActionAllowed } from '#/foundation/discontinuedItemRules';
import { touchSize } from '#/foundation/scale';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { useAppSelector } from '#/state/hooks';
import { useButtonPress } from '../hooks/debounce';
import { useAtOnce } from '../hooks/useAtOnce';
import type { FavoriteDeeds } from '../hooks/useFavoriteDeeds';
import { Icon } from '../pictures/Icon';

type Props = { item: FavoriteRecentMenuItem; deeds: FavoriteDeeds; style?: StyleProp<ViewStyle> };

/** Answers at once, and goes back if that failed: a dialog says why. */
export function SavedItemHeart({ item, deeds, style }: Props) {
  // One count for the whole home state, so a request from another heart makes this true as well.
  const isSaving = useAppSelector(state => state.home.openHearts > 0);
  // A `favoriteId` is enough, even where the flag isn't set.
  const isSaved = item.isFavorite || Boolean(item.favoriteId);
  const heart = useAtOnce({
    value: isSaved,
    isSaving,
    save: next => (next ? deeds.save(item) : deeds.forget(item)),
  });
  // `choose(false)` is handed over as what follows the question, so the heart stays filled until
  // it is called.
  const press = useButtonPress(() => {
    if (!isSaved) return heart.choose(true);
    deeds.takeAway('Are you sure you want to unfavorite this item?', () => heart.choose(false));
  });
  // What is no longer made can still be let go.
  const isAllowed = isSaved || isActionAllowed(item);
  // The label and the fill both go by `heart.shown`, so a screen reader is told the same as the
  // eye sees.
  return (
    <Pressable
      style={[styles.heart, !isAllowed && styles.off, style]}
      accessibilityRole="button"
      accessibilityLabel={`${heart.shown ? 'Remove' : 'Save'} ${item.alias || 'this'} ${heart.shown ? 'from' : 'to'} favorites`}
      disabled={!isAllowed}
      onPress={press}
      testID="saved_item_heart_bttn"
    >
      <Icon name="heart" color={colors.red} isFilled={heart.shown} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  heart: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.4 },
});
