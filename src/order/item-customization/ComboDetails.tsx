/*
 * Shows a combo with its places, lets the customer fill each from the menu and adds the whole to
 * the bag. The selection lives in the store as a map from category id to choice: opening a bag
 * line for editing writes it there, and `useCombo` brings it to the screen. From it come the
 * calories, the choice of each slot and the list of empty places, which gives the footer its
 * reason for not adding yet. Pressing a slot records it as the selected category before the menu
 * opens for it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFooter } from '#/common/faces/PageFooter';
import { useOnce } from '#/common/hooks/useOnce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { IngredientNotes } from '#/common/order/menuDisclaimers';
import { needsChoice } from '#/foundation/bagChecks';
import { colors } from '#/foundation/colors';
import { isSodiumFeatureEnabledAndSodiumThresholdExists } from '#/foundation/commonUtils';
import { cardRadius, sideMargin } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import { clearComboDetailsAction } from '#/state/actions/bag/itemClearing';
import type { OrderMenuItem } from '#/state/actions/bag/orderLine';
import { setComboSelectedCategoryAction, setDefaultComboSelectionAction } from '#/state/actions/items/comboDetails';
import type { ComboCategory, ComboChoice, ComboSelection, MenuCombo } from '#/state/actions/items/comboRecord';
import {
  trackComboLandingScreenView,
  trackComboSelection,
  trackComponentViewProductDetail,
} from '#/state/analytics/combo';
import { COMBO_DETAIL_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { ComboSlot } from './ComboSlot';
import { ItemHeaderText } from './ItemHeader';
import { ItemPage, ItemScroll } from './ItemPage';
import { useAddCombo } from './useAddCombo';

/** What a line of the bag has in each of its places. What the store has run out of leaves its place open. */
const readLine = ({ comboMenuItems }: OrderMenuItem): ComboSelection =>
  new Map(
    comboMenuItems
      .filter(part => part.isAvailable && !needsChoice(part))
      .map((part): [string, ComboChoice] => [
        part.menuItemParentCategoryId,
        {
          menuItem: {
            menuItemId: part.menuItemId,
            displayName: part.displayName,
            imageUrl: part.imageName || undefined,
            productGroupId: part.productGroupId ?? '',
          },
          productGroupId: part.productGroupId ?? '',
          totalCaloriesCount: part.totalCalories ?? 0,
          selectedCondiments: part.menuItemDetails,
        },
      ]),
  );

/** The combo that the screen was opened for, and what fills it. Both stay while the screen leaves. */
function useCombo() {
  const { comboMenuItem, comboSelection } = useAppSelector(state => state.comboDetails);
  // Only the first render's combo is taken. Later changes in the store don't reach this state, so
  // the page keeps its name, picture and slots when the store is cleared on closing.
  const [combo] = useState(comboMenuItem);
  const [selection, setSelection] = useState(comboSelection);
  // The selection follows the store only while the store still holds the very same combo object;
  // once that is cleared or replaced, the last selection stays. Setting state while rendering
  // makes React render again at once, and the second comparison ends it, as both are equal by
  // then.
  if (comboMenuItem === combo && comboSelection !== selection) setSelection(comboSelection);
  return { combo, selection };
}

/** The sum of what is known of the chosen items. */
const sumCalories = (selection: ComboSelection) =>
  [...selection.values()].reduce((sum, { totalCaloriesCount }) => sum + Math.max(totalCaloriesCount, 0), 0);

/**
 * Looks for each category's id instead of comparing counts, since the selection may hold ids that
 * are no place of this combo. Without a combo the list is empty.
 */
const findEmptySlots = (combo: MenuCombo | null, selection: ComboSelection): readonly ComboCategory[] =>
  combo?.categories.filter(({ categoryId }) => !selection.has(categoryId)) ?? [];

function useOpening(combo: MenuCombo | null) {
  const dispatch = useAppDispatch();
  // A line is here when the combo was opened from the bag for editing; otherwise the selection is
  // left as it was in the store.
  const line = useAppSelector(state => state.item.menuItemForEdit);
  useOnce(() => {
    // The places are filled through the store and not locally, so `useCombo` picks them up like
    // any other choice. Parts that have run out or still need a choice are left out by `readLine`
    // and show up as missing.
    if (line) dispatch(setDefaultComboSelectionAction(readLine(line)));
    trackComponentViewProductDetail({ component_label: combo?.comboId ?? '', app_screen_view: COMBO_DETAIL_SCREEN });
    trackComboLandingScreenView({ combo_name: combo?.displayName });
  });
}

/** A bundle of items: each of its places is filled with one, and then it goes into the bag as a whole. */
export function ComboDetailsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { combo, selection } = useCombo();
  const preferences = useAppSelector(state => state.session.preferences);
  const sodiumThreshold = useAppSelector(state => state.orderingSummary.selectedStore?.sodiumThreshold) ?? 0;
  // Gets the kept combo and selection, not the store's, so what is added is what the customer
  // sees.
  const addToBag = useAddCombo(navigation, combo, selection);
  useOpening(combo);

  // The way back begins before the store is cleared. `useCombo` then holds the old contents, so
  // the page doesn't go blank while it leaves.
  const close = () => {
    navigation.getParent()?.goBack();
    dispatch(clearComboDetailsAction());
  };
  // The same `close` serves here and for the button of the page, so both ways out clear the combo.
  useScreenBack(navigation, close);

  const choose = (slot: ComboCategory) => {
    trackComboSelection({ component_label: slot.displayName });
    // The slot is stored before the menu opens, so that it is already known which place the next
    // item is for.
    dispatch(setComboSelectedCategoryAction(slot));
    const { categoryId, displayName } = slot;
    // Dresses the slot up as a menu category, so that the ordinary menu screen can show it.
    // `isComboSlot` marks the difference, and items that aren't available are dropped here.
    const category = {
      categoryId,
      displayName,
      isComboSlot: true,
      categoryExtraInfo: '',
      allergenDisclaimer: '',
      subcategories: [],
      badgesList: [],
      menuItems: slot.menuItems.filter(({ isAvailable }) => isAvailable),
    };
    // The id in the key keeps the menu screens of different slots apart.
    navigation.navigate({ routeName: 'MenuFamily', key: `MenuFamily-${categoryId}`, params: { category } });
  };

  // With only the drink open this is `['Drink']`, and the footer says "Still to choose: Drink".
  // With nothing missing `whyOff` is false.
  const missing = findEmptySlots(combo, selection).map(({ displayName }) => displayName);
  // A sum of 0 is passed as undefined, so an empty combo shows no "0 cal". The header keeps the
  // room for it, and the slots don't jump when the first count appears.
  return (
    <ItemPage
      imageUrl={combo?.imageUrl}
      title={
        <ItemHeaderText
          displayName={combo?.displayName ?? ''}
          calories={sumCalories(selection) || undefined}
          reserveCaloriesSpace
          shouldDisplaySodiumWarning={isSodiumFeatureEnabledAndSodiumThresholdExists(preferences, sodiumThreshold)}
          selectedStoreSodiumThreshold={sodiumThreshold}
        />
      }
      onClose={close}
      closeTestID="close_bttn"
      footer={
        <PageFooter
          main={{ text: 'Add to Bag', onPress: addToBag, testID: 'combo_add_to_bag_bttn' }}
          whyOff={missing.length > 0 && `Still to choose: ${missing.join(', ')}`}
        />
      }
    >
      <ItemScroll>
        <View style={styles.card}>
          {combo?.categories.map((slot, index) => (
            <ComboSlot
              key={slot.categoryId}
              slot={slot}
              choice={selection.get(slot.categoryId)}
              isFirst={index === 0}
              onPress={choose}
            />
          ))}
        </View>
        <IngredientNotes isWithoutSodium />
      </ItemScroll>
    </ItemPage>
  );
}

/**
 * The hidden overflow cuts the rows, with their grey when pressed, to the rounded corners of the
 * card.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: sideMargin,
    marginTop: 20,
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
});
