/*
 * Draws one line of an order: picture with badge, name, calories and salt, price, ingredients and
 * what is missing. The cell takes the line as a prop and hands it to small components, each of
 * which draws nothing or less when its data is absent. Preferences and the salt limit come from
 * the store, and the limit is that of the current order, so the cell suits lines of that order.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import {
  isItemSodiumValueExceedStoreSodiumThresholdValue,
  isSodiumFeatureEnabledAndSodiumThresholdExists,
  type PreferenceList,
} from '#/foundation/commonUtils';
import { FREE, ImageSize } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { formatCurrency } from '#/foundation/formatters';
import { getDeviceWidth } from '#/foundation/layout';
import { getMissingIngredientDisplayNames } from '#/foundation/orderItemHelpers';
import { gap, innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderMenuItem } from '#/state/actions/bag/orderRecord';
import { getBadge, isDayPartBadgeEnabled, MenuBadgeType } from '#/state/actions/menu/menuBadge';
import { useAppSelector } from '#/state/hooks';
import { getSodiumThreshold } from '#/state/reducers/bag/sodiumThreshold';
import { FoodPicture } from '../pictures/FoodPicture';
import { Icon } from '../pictures/Icon';
import { BadgeDisplay } from './BadgeDisplay';
import { DiscountBanner } from './DiscountTiles';
import { SodiumMark } from './SodiumMark';

type LineProps = { line: OrderMenuItem };

/**
 * An empty array flattens to nothing, so null, undefined and empty names drop out and a later
 * `join` leaves no stray commas.
 */
const namesOf = (parts: readonly { displayName?: string | null }[]) => parts.flatMap(part => part.displayName || []);

/** A line that has no id of its own goes by that of its combo. */
export const getLineKey = ({ orderMenuItemId, comboId }: OrderMenuItem) => String(orderMenuItemId || comboId);

/**
 * Finds the daypart badge for a line: its own comes first, then those of the combo's parts in
 * their order.
 */
function getDaypartBadge({ badgesList, comboMenuItems }: OrderMenuItem, preferences: PreferenceList) {
  // A list without such a badge adds nothing, so `badges[0]` is the first one that was really
  // found.
  const badges = [badgesList, ...comboMenuItems.map(component => component.badgesList)].flatMap(
    list => getBadge(list, MenuBadgeType.DAYPART_BADGE) ?? [],
  );
  // Only the first badge is checked against the preferences. If it is switched off, the line shows
  // none, and later ones are not tried.
  return badges[0] && isDayPartBadgeEnabled(preferences, badges[0]) ? badges[0] : undefined;
}

/**
 * The frame clips its content, so picture and badge both follow its rounded corners. The two badge
 * styles shrink the tag and its label to suit the small picture.
 */
function ItemPicture({ line }: LineProps) {
  const preferences = useAppSelector(state => state.session.preferences);
  const badge = getDaypartBadge(line, preferences);
  return (
    <View style={styles.picture}>
      <FoodPicture url={line.imageName} size={ImageSize.BAG_REVIEW} style={styles.image} />
      <BadgeDisplay badge={badge} style={styles.badge} itemCustomizationBadgeStyle={styles.badgeTag} />
    </View>
  );
}

const listIngredients = ({ menuItemDetails }: OrderMenuItem) => namesOf(menuItemDetails).join(', ');

/** Of a combo a line for each part of it. */
function Ingredients({ line }: LineProps) {
  // An item without parts gets a single text, or none if no ingredient has a name.
  if (line.comboMenuItems.length === 0) {
    const names = listIngredients(line);
    return names ? <Text style={textStyles.small}>{names}</Text> : null;
  }
  // A part keeps its line even without ingredients: "Club: Mayo, Onions" with them, plain "Club"
  // without.
  return line.comboMenuItems.map(component => {
    const names = listIngredients(component);
    return (
      <Text key={getLineKey(component)} style={textStyles.small}>
        <Text style={styles.component}>{component.displayName}</Text>
        {names && `: ${names}`}
      </Text>
    );
  });
}

/**
 * `subTotal` is the sum after the discount, so the price before it is the two added up. With a
 * `subTotal` of 6.5 and a discount of 2, 6.5 is shown and 8.5 is struck through.
 */
function Price({ line: { subTotal, totalMenuItemDiscount } }: LineProps) {
  // Only an exact zero is called free; a missing `subTotal` is formatted as an amount of 0
  // instead. A line with a `subTotal` of 0 and a discount of 8 shows the free label with 8 struck
  // through.
  return (
    <View style={styles.price}>
      <Text style={styles.sum}>{subTotal === 0 ? FREE : formatCurrency(subTotal ?? 0)}</Text>
      {totalMenuItemDiscount ? (
        <Text style={styles.before}>{formatCurrency((subTotal ?? 0) + totalMenuItemDiscount)}</Text>
      ) : null}
    </View>
  );
}

/**
 * Shows calories and the salt mark side by side, each only if there is something to say.
 */
function Nutrition({ line: { totalCalories, totalSodium } }: LineProps) {
  const preferences = useAppSelector(state => state.session.preferences);
  // The limit belongs to the store of the order, not to the line, which carries only its own
  // sodium.
  const threshold = useAppSelector(state => getSodiumThreshold(state, state.currentOrder.currentOrder));
  // Both must hold: the feature is on with a limit known, and the line exceeds it. A line with
  // 2400 is marked under a limit of 2300, but not under 2500.
  const isSalty =
    isSodiumFeatureEnabledAndSodiumThresholdExists(preferences, threshold) &&
    isItemSodiumValueExceedStoreSodiumThresholdValue(totalSodium, threshold);
  // Without this an empty row would still take up the gap below the name.
  if (!totalCalories && !isSalty) return null;
  return (
    <View style={styles.nutrition}>
      {totalCalories ? <Text style={textStyles.small}>{totalCalories} cal</Text> : null}
      {isSalty && <SodiumMark />}
    </View>
  );
}

/**
 * Expects at least one name; the cell checks that before drawing it.
 */
const Missing = ({ names }: { names: readonly string[] }) => (
  <View style={styles.missing}>
    <Icon name="alert" size={16} color={colors.red} />
    <Text style={styles.missingText}>{names.join(', ')} unavailable</Text>
  </View>
);

/**
 * `shouldDisplayMissingIngredients` governs two things: the note that names what is missing, and
 * the dimming of a line that is not available.
 */
type Props = LineProps & {
  shouldDisplayQuantity?: boolean;
  shouldDisplayMissingIngredients?: boolean;
  style?: StyleProp<ViewStyle>;
  /** What can be done with the line. */
  children?: ReactNode;
};

/** A line of the order at hand: what it is, what is on it, and what it costs. */
export const OrderBagItemCell = memo(function OrderBagItemCell(props: Props) {
  // `memo` compares props shallowly, so the cell skips a redraw only while `line`, `style` and
  // `children` stay the same objects. The parts that read the store still update by themselves.
  const { line, shouldDisplayQuantity = false, shouldDisplayMissingIngredients = false, style, children } = props;
  const missing = shouldDisplayMissingIngredients ? getMissingIngredientDisplayNames(line) : [];
  // Either `false` or a style, and React Native ignores `false` in a style list.
  const strength = shouldDisplayMissingIngredients && !line.isAvailable && styles.dimmed;
  // What is free says so itself.
  const isDiscounted = line.menuItemDiscounts.length > 0 && line.subTotal !== 0;
  // The dimming goes on the banner, the picture and the top row one by one, not on the cell.
  // Opacity on the cell would also fade the ingredients, the note on what is missing and the
  // buttons in `children`, which have to stay easy to read.
  return (
    <View style={[styles.cell, style]}>
      {isDiscounted && <DiscountBanner style={[styles.discount, strength]} />}
      <View style={styles.row}>
        <View style={strength}>
          <ItemPicture line={line} />
        </View>
        <View style={styles.texts}>
          <View style={[styles.top, strength]}>
            <View style={styles.name}>
              <Text style={textStyles.heading}>{line.displayName}</Text>
              <Nutrition line={line} />
            </View>
            <View style={styles.numbers}>
              {shouldDisplayQuantity && <Text style={styles.quantity}>Qty: {line.menuItemQuantity}</Text>}
              <Price line={line} />
            </View>
          </View>
          <Ingredients line={line} />
          {missing.length > 0 && <Missing names={missing} />}
        </View>
      </View>
      {children ? <View style={styles.deeds}>{children}</View> : null}
    </View>
  );
});

/**
 * Shared by the frame and the image, so that the image fills the frame exactly.
 */
const PICTURE = { width: 88, height: 56 };

/**
 * These styles are built once, when the module loads, so the device width is read only then. At
 * 360 the quantity stands above the price; from 375 on they share a row.
 */
const styles = StyleSheet.create({
  cell: { paddingVertical: 14 },
  discount: { marginBottom: 6 },
  row: { flexDirection: 'row', gap },
  dimmed: { opacity: 0.5 },
  picture: { ...PICTURE, borderRadius: innerRadius, overflow: 'hidden' },
  image: PICTURE,
  badgeTag: { height: 18, paddingHorizontal: 6 },
  // As much as the small picture bears.
  badge: { ...font(Weights.Bold), fontSize: 9, lineHeight: 12 },
  texts: { flex: 1, gap: 4 },
  top: { flexDirection: 'row', gap },
  name: { flex: 1, gap: 2 },
  nutrition: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  // On a narrow phone a row would leave too little room for the words of a name.
  numbers: { flexDirection: getDeviceWidth() < 375 ? 'column' : 'row', columnGap: gap },
  price: { alignItems: 'flex-end' },
  sum: textStyles.heading,
  before: { ...textStyles.small, textDecorationLine: 'line-through' },
  component: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.charcoal },
  quantity: {
    ...textStyles.small,
    ...font(Weights.SemiBold),
    lineHeight: textStyles.heading.lineHeight,
    textAlign: 'right',
    color: colors.charcoal,
  },
  missing: { flexDirection: 'row', gap: 6 },
  missingText: { ...textStyles.small, ...font(Weights.SemiBold), flex: 1, color: colors.red },
  deeds: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
});
