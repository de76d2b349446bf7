/*
 * Draws one saved menu item as a card: picture, name, sometimes a heart, ingredient lines,
 * warnings, and a row of buttons at the bottom. The row keeps no state. A press goes straight to
 * the `deeds` object that the list hands in, together with the item and, for the bag, its index.
 * The item's own flags decide which buttons appear and how strongly the card is drawn. Since the
 * row is memoised, it redraws when `item`, `index` or `deeds` is a new reference, so the caller
 * should keep these stable.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SavedItemHeart } from '#/common/buttons/SavedItemHeart';
import { WordLink } from '#/common/buttons/WordLink';
import type { FavoriteDeeds } from '#/common/hooks/useFavoriteDeeds';
import { FoodPicture } from '#/common/pictures/FoodPicture';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { ImageSize } from '#/foundation/constants';
import { isActionAllowed, isAddToBagActionAllowed, isMenuItemTextEnabled } from '#/foundation/discontinuedItemRules';
import { cardRadius, gap, innerRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { listIngredients, listWarnings } from './savedItemTexts';

/**
 * `takeAway` and `forget` come from `FavoriteDeeds`. The optional `rename` also works as a switch:
 * without it a row offers neither RENAME nor REMOVE.
 */
export type SavedItemDeeds = FavoriteDeeds & {
  /**
   * `index` is the row's position in the list, passed on unchanged from the list's `renderItem`.
   */
  addToBag: (item: FavoriteRecentMenuItem, index: number) => void;
  startOrder: (item: FavoriteRecentMenuItem) => void;
  /** Favourites have names of their own. */
  rename?: (item: FavoriteRecentMenuItem) => void;
};

type Props = { item: FavoriteRecentMenuItem; index: number; deeds: SavedItemDeeds };

/**
 * `isOn: false` leaves the button in place but disabled, and `hasNote` puts a red info icon beside
 * its text.
 */
type DeedProps = { text: string; name: string; isOn?: boolean; hasNote?: boolean; onPress: () => void };

/**
 * The accessibility label joins text and name, as in "ADD TO BAG Chips", so that equal buttons in
 * different rows can be told apart. The test id is made from the text alone: "ADD TO BAG" gives
 * `saved_item_add_to_bag_bttn` in whichever row it stands.
 */
const DeedButton = ({ text, name, isOn = true, hasNote = false, onPress }: DeedProps) => (
  <WordLink
    containerStyle={styles.deed}
    disabled={!isOn}
    onPress={onPress}
    accessibilityLabel={`${text} ${name}`}
    testID={`saved_item_${text.toLowerCase().replaceAll(' ', '_')}_bttn`}
    render={() => hasNote && <Icon name="info" size={16} color={colors.red} />}
  >
    {text}
  </WordLink>
);

/**
 * An item ready for the bag gets ADD TO BAG, another gets START ORDER. With `rename` given, a
 * ready item shows RENAME and ADD TO BAG and is let go through the heart in the card's head, while
 * one that isn't ready has no heart and gets REMOVE instead.
 */
function Deeds({ item, index, deeds }: Props) {
  const { alias, isAvailable, isReadyForBag, menuItemId } = item;
  // Either id is enough, so a product group without a `menuItemId` still gets its buttons.
  if (!isAvailable || !(menuItemId || item.productGroupId)) {
    return <Text style={styles.unavailable}>UNAVAILABLE AT THIS STORE</Text>;
  }
  // Held in a constant so that the check `rename &&` still counts for TypeScript inside the
  // `onPress` closures; `deeds.rename` would be possibly undefined again there.
  const { rename } = deeds;
  const canAdd = isAddToBagActionAllowed(item);
  // Forgetting is handed over as a callback along with the question, so the press alone removes
  // nothing.
  const remove = () => deeds.takeAway('Are you sure you want to remove?', () => deeds.forget(item));
  return (
    <View style={styles.deeds}>
      {rename && <DeedButton text="RENAME" name={alias} isOn={isActionAllowed(item)} onPress={() => rename(item)} />}
      {rename && !isReadyForBag && <DeedButton text="REMOVE" name={alias} onPress={remove} />}
      {isReadyForBag ? (
        <DeedButton text="ADD TO BAG" name={alias} isOn={canAdd} onPress={() => deeds.addToBag(item, index)} />
      ) : (
        <DeedButton text="START ORDER" name={alias} hasNote onPress={() => deeds.startOrder(item)} />
      )}
    </View>
  );
}

/** A favourite or recent item as it was ordered, and what can be done with it today. */
export const SavedItemRow = memo(function SavedItemRow(props: Props) {
  const { alias, imageUrl, isAvailable, isReadyForBag } = props.item;
  // Either `false`, which React Native skips in a style array, or the faded style. It goes to
  // picture, name and ingredients; warnings and buttons keep their full strength.
  const strength = !isMenuItemTextEnabled(props.item) && styles.dimmed;
  return (
    <View style={styles.card}>
      <View style={[styles.picture, strength]}>
        <FoodPicture url={imageUrl} size={ImageSize.MENU_RECENT_FAVORITE} style={styles.image} />
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={[styles.name, strength]}>{alias}</Text>
          {(isReadyForBag || !isAvailable) && (
            <SavedItemHeart item={props.item} deeds={props.deeds} style={styles.heart} />
          )}
        </View>
        {listIngredients(props.item).map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a combo can hold the same twice
          <Text key={index} style={[textStyles.small, strength]}>
            {line}
          </Text>
        ))}
        {listWarnings(props.item).map(warning => (
          <View key={warning} style={styles.warning}>
            <Icon name="alert" size={16} color={colors.red} />
            <Text style={styles.warningText}>{warning}</Text>
          </View>
        ))}
        <Deeds {...props} />
      </View>
    </View>
  );
});

/**
 * Shared by the frame and the image, so that the image fills the frame that clips it to round
 * corners.
 */
const PICTURE = { width: 88, height: 66 };

/**
 * The card has no bottom padding because its children bring their own: 12 under the picture, 14
 * around the unavailable text. `marginTop: 'auto'` pushes the buttons down to the card's end when
 * the texts are shorter than the picture.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap,
    marginHorizontal: sideMargin,
    marginBottom: gap,
    padding: 12,
    paddingBottom: 0,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  // The heart reaches beyond its line.
  head: { zIndex: 1, flexDirection: 'row' },
  picture: {
    ...PICTURE,
    marginBottom: 12,
    borderRadius: innerRadius,
    overflow: 'hidden',
    backgroundColor: colors.whiteRock,
  },
  image: PICTURE,
  texts: { flex: 1, gap: 4 },
  name: { ...textStyles.heading, flex: 1 },
  dimmed: { opacity: 0.4 },
  warning: { flexDirection: 'row', gap: 6 },
  warningText: { ...textStyles.small, flex: 1, color: colors.red },
  heart: { marginVertical: -10, marginRight: -10 },
  deeds: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 20, marginTop: 'auto' },
  deed: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  unavailable: { ...textStyles.caption, marginTop: 'auto', paddingVertical: 14, textAlign: 'right' },
});
