/*
 * Draws one menu entry, category or item, as a card with picture, badges, name and notes. For a
 * category the item variable stays undefined, so the parts meant for items drop out by themselves.
 * The quick add button is a sibling laid over the card, not a child of it, which keeps its press
 * apart from the card's. As the component is memoised, callers gain from it only if the handlers
 * and styles they pass keep their identity between renders.
 */
import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { QuickAddButton } from '#/common/buttons/QuickAddButton';
import { BadgeDisplay } from '#/common/order/BadgeDisplay';
import { getPlaceholderImage, ImageWithPlaceholder } from '#/common/pictures/ImageWithPlaceholder';
import { colors } from '#/foundation/colors';
import type { PreferenceList } from '#/foundation/commonUtils';
import type { ImageSize } from '#/foundation/constants';
import { formatCurrency } from '#/foundation/formatters';
import { appendImageSizeQuery } from '#/foundation/orderingHelpers';
import { cardRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getBadge, isDayPartBadgeEnabled, MenuBadgeType } from '#/state/actions/menu/menuBadge';
import { isMenuCategory, type MenuEntry, type MenuItem } from '#/state/actions/menu/menuRecord';

/** Food fills more of a picture that is cut a little at its sides. */
const PICTURE_RATIO = 4 / 3;

type Props = {
  entry: MenuEntry;
  /**
   * Handed back unchanged to onPress and onQuickAdd; it has no effect on the drawing.
   */
  index: number;
  imageSize: ImageSize;
  /**
   * Used only to decide whether a daypart badge may be shown.
   */
  preferences: PreferenceList;
  onPress: (entry: MenuEntry, index: number) => void;
  /** Stands beside the bag: says what the item costs, and has no star, which only the menu explains. */
  isOffer?: boolean;
  /** Puts an item that is sold as it is into the bag. */
  onQuickAdd?: (item: MenuItem, index: number) => void;
  /**
   * How many lines the name may take before it is cut; three if left out.
   */
  nameLines?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  quickAddTestID?: string;
};

/**
 * An enabled daypart badge takes the place of the primary one: an entry with both shows only the
 * daypart badge, and the primary badge returns once the preferences disable it. The cobranded
 * badge is chosen independently and can stand beside either.
 */
function CornerBadges({ entry: { badgesList }, preferences }: Pick<Props, 'entry' | 'preferences'>) {
  const daypart = getBadge(badgesList, MenuBadgeType.DAYPART_BADGE);
  const isDaypart = daypart && isDayPartBadgeEnabled(preferences, daypart);
  return (
    <>
      <BadgeDisplay badge={isDaypart ? daypart : getBadge(badgesList, MenuBadgeType.PRIMARY_BADGE)} />
      <BadgeDisplay badge={getBadge(badgesList, MenuBadgeType.COBRANDED_BADGE)} />
    </>
  );
}

/** What the menu shows of a category or of an item: above all its picture. Menus are long, so it is drawn anew only when it changes. */
export const MenuTile = memo(function MenuTile(props: Props) {
  const { entry, index, imageSize, preferences, isOffer, onPress, onQuickAdd, style, testID } = props;
  const { nameLines = 3, quickAddTestID } = props;
  const { displayName, imageUrl, badgesList } = entry;
  const item: MenuItem | undefined = isMenuCategory(entry) ? undefined : entry;
  // Only an explicit false counts as gone. An item without the field, and any category, is treated
  // as available.
  const isGone = item?.isAvailable === false;
  const note = isMenuCategory(entry) ? entry.categoryExtraInfo : entry.menuItemExtraInfo;
  // Kept out of CornerBadges because it sits on the lower edge of the picture. Being inside the
  // picture's view, it also fades with it when the item is gone.
  const banner = getBadge(badgesList, MenuBadgeType.BANNER_BADGE);
  // Needs a packaged item that is available and a caller that passed a handler. When all three
  // hold, the value is the handler itself, and testing it also tells TypeScript that item and
  // onQuickAdd are defined in the button's code.
  const hasQuickAdd = item?.isPackagedItem && !isGone && onQuickAdd;

  // For an item that is gone, the unavailable text replaces its note, yet the card can still be
  // pressed. The price is tested by type and not by truth, so an offer at 0 still shows its price
  // while a missing one shows nothing. The badge layer covers the whole card and ignores touches,
  // which would otherwise never reach the card beneath.
  return (
    <View style={[styles.tile, style]}>
      <Pressable
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
        accessibilityRole="button"
        onPress={() => onPress(entry, index)}
        testID={testID}
      >
        <View style={[styles.picture, isGone && styles.gone]}>
          <ImageWithPlaceholder
            source={{ uri: imageUrl && appendImageSizeQuery(imageUrl, imageSize) }}
            placeholderSource={getPlaceholderImage(imageUrl)}
            customStyle={styles.placeholder}
            imageStyle={styles.image}
          />
          <View style={[styles.banner, hasQuickAdd && styles.besideQuickAdd]}>
            <BadgeDisplay badge={banner} />
          </View>
        </View>
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={nameLines}>
            {item?.hasAllergenDisclaimer && !isOffer && <Text style={styles.allergen}>* </Text>}
            {displayName}
          </Text>
          {isGone || note ? (
            <Text style={styles.note} numberOfLines={2}>
              {isGone ? 'Unavailable right now' : note}
            </Text>
          ) : null}
          {isOffer && typeof item?.price === 'number' && (
            <Text style={textStyles.small}>{formatCurrency(item.price)}</Text>
          )}
          {item?.isSponsoredItem && <Text style={styles.sponsored}>Sponsored</Text>}
        </View>
        <View style={styles.corners} pointerEvents="none">
          <CornerBadges entry={entry} preferences={preferences} />
        </View>
      </Pressable>
      {hasQuickAdd && (
        <View style={styles.quickAddPlace} pointerEvents="box-none">
          <View style={styles.quickAdd}>
            <QuickAddButton item={item} onPress={() => onQuickAdd(item, index)} testID={quickAddTestID} />
          </View>
        </View>
      )}
    </View>
  );
});

/**
 * The quick add layer repeats the picture's width and ratio to find its lower edge: on a tile 200
 * wide both are 150 high, and the button hangs 12 below that. It has to lie outside the card,
 * whose hidden overflow clips to the rounded corners. The banner hangs 10 below the picture and
 * gives up touchSize on the right when the button is there; the 14 of padding above the texts
 * leaves room for both.
 */
const styles = StyleSheet.create({
  tile: { borderRadius: cardRadius, backgroundColor: colors.white },
  card: { flexGrow: 1, borderRadius: cardRadius, overflow: 'hidden' },
  pressed: { opacity: 0.8 },
  picture: { width: '100%', aspectRatio: PICTURE_RATIO, backgroundColor: colors.whiteRock },
  gone: { opacity: 0.4 },
  placeholder: { width: '60%', height: '60%' },
  image: { width: '100%', aspectRatio: PICTURE_RATIO },
  corners: StyleSheet.absoluteFill,
  banner: { position: 'absolute', left: 0, right: 0, bottom: -10 },
  besideQuickAdd: { right: touchSize },
  texts: { flexGrow: 1, alignItems: 'center', gap: 2, paddingTop: 14, paddingBottom: 14, paddingHorizontal: 10 },
  name: { ...textStyles.heading, textAlign: 'center' },
  allergen: { color: colors.red },
  note: { ...textStyles.small, textAlign: 'center' },
  sponsored: textStyles.caption,
  // Lies over the picture's lower right corner.
  quickAddPlace: { position: 'absolute', top: 0, left: 0, right: 0, aspectRatio: PICTURE_RATIO },
  quickAdd: { position: 'absolute', right: 2, bottom: -12 },
});
