/*
 * Draws one saved item as a card in one of two forms. An item ready for the bag gets a heart and a
 * button that adds it; any other becomes a button that starts the order anew, with a cross if it
 * is a favorite. Both forms share Contents for the picture and the texts. The card changes nothing
 * itself: taps go to the deeds that the row hands to its cards.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { QuickAddButton } from '#/common/buttons/QuickAddButton';
import { SavedItemHeart } from '#/common/buttons/SavedItemHeart';
import { Icon } from '#/common/pictures/Icon';
import { getPlaceholderImage, ImageWithPlaceholder } from '#/common/pictures/ImageWithPlaceholder';
import { colors } from '#/foundation/colors';
import { ImageSize } from '#/foundation/constants';
import { formatCurrency } from '#/foundation/formatters';
import { appendImageSizeQuery } from '#/foundation/orderingHelpers';
import { cardRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { getSavedId } from '#/state/actions/home/savedItemOrder';
import type { useSavedItemCards } from './useSavedItemCards';

/**
 * The type of deeds is taken from the hook itself, so the two can't drift apart. The import is for
 * the type alone and leaves nothing behind at run time.
 */
type Props = { item: FavoriteRecentMenuItem; index: number; deeds: ReturnType<typeof useSavedItemCards> };

/** "320 Cal | $6.49" */
const describePrice = ({ totalCalories, price }: FavoriteRecentMenuItem) =>
  [totalCalories !== undefined && `${totalCalories} Cal`, price !== undefined && formatCurrency(price)]
    .filter(Boolean)
    .join(' | ');

function Contents({ item }: Pick<Props, 'item'>) {
  const { alias, imageUrl, isReadyForBag } = item;
  // A combo is described by the items in it, anything else by its condiments.
  const contents = item.isCombo ? item.comboMenuItems : item.condiments;
  // Parts without a name are dropped before joining, so "Cheese", undefined and "Onion" read
  // "Cheese, Onion" without a stray comma. The line of calories and price is put together in the
  // same way, but there 0 calories still count and give "0 Cal".
  return (
    <>
      <View style={styles.picture}>
        <ImageWithPlaceholder
          source={{ uri: imageUrl && appendImageSizeQuery(imageUrl, ImageSize.HOME_RECENT_FAVORITE) }}
          placeholderSource={getPlaceholderImage(imageUrl)}
          customStyle={styles.placeholder}
          imageStyle={styles.image}
        />
      </View>
      <View style={styles.texts}>
        <Text style={textStyles.heading} numberOfLines={2}>
          {alias}
        </Text>
        {contents.length > 0 && (
          <Text style={textStyles.small} numberOfLines={2}>
            {contents.flatMap(({ displayName }) => displayName || []).join(', ')}
          </Text>
        )}
        <Text style={styles.price}>{describePrice(item)}</Text>
        {!isReadyForBag && (
          <View style={styles.start}>
            <Text style={styles.startText}>START ORDER</Text>
            <Icon name="info" size={16} color={colors.red} />
          </View>
        )}
      </View>
    </>
  );
}

/** A favourite or recent item on Home. One that the menu no longer has as it was saved leads to a new choice. */
export const SavedItemCard = memo(function SavedItemCard({ item, index, deeds }: Props) {
  // Thanks to memo, the card is drawn again just when item, index or deeds is another value than
  // before. A deeds object built anew in each render would undo that.
  if (!item.isReadyForBag) {
    // The cross lies beside the large button and not inside it, so that removing a favorite
    // doesn't start an order too. Coming later, it is drawn on top.
    return (
      <View style={styles.card}>
        <Pressable
          style={({ pressed }) => [styles.body, pressed && styles.pressed]}
          accessibilityRole="button"
          onPress={() => deeds.reorder(item)}
        >
          <Contents item={item} />
        </Pressable>
        {item.isFavorite && (
          <Pressable
            style={styles.remove}
            accessibilityRole="button"
            accessibilityLabel={`Remove ${item.alias} from favorites`}
            onPress={() => deeds.remove(item)}
          >
            <Icon name="close" size={20} color={colors.gray} />
          </Pressable>
        )}
      </View>
    );
  }
  // The heart and the add button lie in a layer over the picture, not in it, because the picture
  // hides its overflow and would cut off the button that hangs over its lower edge. With box-none
  // the layer itself takes no touches and leaves them to its children. The savedId goes along so
  // that the button can tell apart two favorites made of the same menu item, and the alias stands
  // in as the name.
  return (
    <View style={[styles.card, styles.body]}>
      <Contents item={item} />
      <View style={styles.overPicture} pointerEvents="box-none">
        <SavedItemHeart item={item} deeds={deeds.favorites} style={styles.corner} />
        <View style={styles.quickAdd}>
          <QuickAddButton
            item={{ ...item, displayName: item.alias, savedId: getSavedId(item) }}
            onPress={() => deeds.addToBag(item, index)}
          />
        </View>
      </View>
    </View>
  );
});

/**
 * The picture and the layer over it must use the same ratio, or the add button would miss the
 * picture's edge. At a width of 164 both are 123 high.
 */
const PICTURE_RATIO = 4 / 3;
const WIDTH = 164;

/**
 * The cards of a row are stretched to the height of the tallest. The body and the texts grow with
 * it, and the automatic margin above the price takes up what is left, which pushes the price down.
 * The add button reaches 20 below the picture, over the top of the texts.
 */
const styles = StyleSheet.create({
  card: { width: WIDTH, borderRadius: cardRadius, backgroundColor: colors.white },
  body: { flexGrow: 1 },
  pressed: { opacity: 0.8 },
  picture: {
    width: '100%',
    aspectRatio: PICTURE_RATIO,
    borderTopLeftRadius: cardRadius,
    borderTopRightRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.whiteRock,
  },
  placeholder: { width: '60%', height: '60%' },
  image: { width: '100%', aspectRatio: PICTURE_RATIO },
  texts: { flexGrow: 1, gap: 2, padding: 12, paddingTop: 14 },
  price: { ...textStyles.small, marginTop: 'auto' },
  start: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  startText: { ...textStyles.caption, color: colors.red },
  overPicture: { position: 'absolute', top: 0, left: 0, right: 0, aspectRatio: PICTURE_RATIO },
  corner: { position: 'absolute', top: 0, left: 0 },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: touchSize,
    height: touchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  quickAdd: { position: 'absolute', right: 2, bottom: -20 },
});
