/*
 * Draws the content of the sheet once something is in the bag: a headline with the count, the
 * picture with a delayed check mark, name, condiments, price, two buttons and a row of offers. It
 * dispatches nothing itself; presses go to the callbacks in its props, and the parent decides what
 * to show by passing another record. Whether there are offers changes the wording of buttons and
 * price as well as the lower part of the sheet. The price depends on a preference read from the
 * store.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SheetCurve } from '#/common/actionSheet/SheetCurve';
import { DialogAnswers, DialogTitle, MainAnswer, OtherAnswer, SHEET_NAME_ID } from '#/common/modal/dialogParts';
import { FoodPicture } from '#/common/pictures/FoodPicture';
import { VectorAnimation } from '#/common/pictures/VectorAnimation';
import { colors } from '#/foundation/colors';
import { isPriceDisclaimerOnAddToBagModalAvailable } from '#/foundation/commonUtils';
import { DelayValue, ImageSize } from '#/foundation/constants';
import { formatCurrency } from '#/foundation/formatters';
import { flex1 } from '#/foundation/layout';
import { innerRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { knock } from '#/platform/haptics';
import { BottomEdge } from '#/platform/overlay';
import type { MenuEntry, MenuItem } from '#/state/actions/menu/menuRecord';
import { useAppSelector } from '#/state/hooks';
import { OfferRow } from './OfferRow';

/** What went into the bag, as it was when it did. */
export type Added = {
  name: string;
  imageUrl?: string;
  /** Of one, with all that is on it. */
  unitPrice: number;
  /**
   * Multiplies unitPrice for the total and picks singular or plural in the headline.
   */
  quantity: number;
  isCombo?: boolean;
  /**
   * Trimmed before it is drawn; a missing or empty text draws no element, so the column's gap
   * isn't spent on it.
   */
  condiments?: string;
};

type Props = {
  added: Added;
  /** What goes with it. */
  offers: readonly MenuItem[];
  /**
   * Gets the entry that was pressed, whether the tile itself or its quick-add button was used.
   */
  onOfferPress: (item: MenuEntry) => void;
  onGoToBag: () => void;
  onOrderMore: () => void;
};

/** Comes when the sheet has come to rest, and can be felt. */
function Tick() {
  const [isShown, setIsShown] = useState(false);
  // Runs once per mount. The cleanup stops the timer when the sheet goes within the second, so
  // that no state is set afterwards.
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), DelayValue.ONE_SECOND);
    return () => clearTimeout(timer);
  }, []);
  // The animation mounts only when the time is up, which is what starts it late; the haptic knock
  // follows when it has finished.
  return <View style={styles.tick}>{isShown && <VectorAnimation name="checkMark" size={40} onFinish={knock} />}</View>;
}

function Price({ unitPrice, quantity, hasOffers }: Added & { hasOffers: boolean }) {
  // The single price is told only where it differs from the total. Three at 2.50 show 7.50 with
  // 2.50 for each in brackets; one at 2.50, or three that cost nothing, show the total alone.
  const isEachShown = quantity > 1 && unitPrice !== 0;
  const each = hasOffers ? 'Each' : 'each';
  return (
    <>
      <Text style={textStyles.heading}>
        {formatCurrency(unitPrice * quantity)}
        {isEachShown && <Text style={textStyles.small}>{` (${formatCurrency(unitPrice)} ${each})`}</Text>}
      </Text>
      <Text style={styles.disclaimer}>Any applicable discounts will be applied in bag.</Text>
    </>
  );
}

/**
 * Gives "1 Item Added to Your Bag" for a single item and "3 Combos Added to Your Bag" for three
 * combos.
 */
const itemAddedText = (quantity: number, isCombo: boolean) =>
  `${quantity} ${isCombo ? 'Combo' : 'Item'}${quantity === 1 ? '' : 's'} Added to Your Bag`;

export function AddedToBag({ added, offers, onOfferPress, onGoToBag, onOrderMore }: Props) {
  // Governs the whole price block, so without the preference the note about discounts is left out
  // too.
  const hasPrice = useAppSelector(state => isPriceDisclaimerOnAddToBagModalAvailable(state.session.preferences));
  const { name, imageUrl, quantity, isCombo = false, condiments } = added;
  const hasOffers = offers.length > 0;
  return (
    <>
      <SheetCurve color={colors.white} height={36} />
      <ScrollView style={styles.sheet} alwaysBounceVertical={false}>
        <View style={styles.added}>
          <DialogTitle id={SHEET_NAME_ID}>{itemAddedText(quantity, isCombo)}</DialogTitle>
          <View style={styles.picture}>
            <FoodPicture url={imageUrl} size={ImageSize.MINI_BAG_ACTION_SHEET} style={styles.image} />
            <Tick />
          </View>
          <Text style={styles.name} numberOfLines={isCombo ? 3 : 2}>
            {name}
          </Text>
          {condiments ? <Text style={styles.condiments}>{condiments.trim()}</Text> : null}
          {hasPrice && <Price {...added} hasOffers={hasOffers} />}
        </View>
        <DialogAnswers isRow>
          <OtherAnswer style={flex1} onPress={onOrderMore} testID="order-more-bttn">
            {hasOffers ? 'View Menu' : 'Order More'}
          </OtherAnswer>
          <MainAnswer style={flex1} onPress={onGoToBag} testID="go-to-bag-bttn">
            {hasOffers ? 'Go To Bag' : 'Go to Bag'}
          </MainAnswer>
        </DialogAnswers>
        <View style={hasOffers && styles.offers}>
          <OfferRow items={offers} onPress={onOfferPress} testID="recommended_menu_item_bttn" />
          <BottomEdge />
        </View>
      </ScrollView>
    </>
  );
}

/**
 * The sheet is as tall as its content and shrinks when the screen is lower, and then it scrolls.
 * The tick is placed absolutely over the corner of the picture, so its late arrival moves nothing.
 */
const styles = StyleSheet.create({
  sheet: { flexGrow: 0, flexShrink: 1, backgroundColor: colors.white },
  added: { alignItems: 'center', gap: 4, paddingHorizontal: sideMargin, paddingBottom: 8 },
  picture: {
    width: 215,
    height: 133,
    marginVertical: 12,
    borderRadius: innerRadius,
    backgroundColor: colors.whiteRock,
  },
  image: { width: 215, height: 133, borderRadius: innerRadius },
  tick: { position: 'absolute', top: 8, right: 8 },
  name: { ...textStyles.heading, textAlign: 'center' },
  condiments: { ...textStyles.small, textAlign: 'center' },
  disclaimer: { ...textStyles.note, textAlign: 'center' },
  offers: { paddingHorizontal: sideMargin, paddingTop: 16, paddingBottom: 20, backgroundColor: colors.concrete },
});
