/*
 * Runs the screen of a single item, from its recipe card or straight from its steps to the bag.
 * The opened item decides once how the screen begins; that choice gives the first steps and
 * whether the card is shown. From then on the customization hook holds the steps, the choices and
 * the calories, and title, steps and footer draw from it. Leaving the card either begins the steps
 * in place or hands over to the questions of the product group. Going back walks through the steps
 * first and leaves the screen from the first one.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { useNavigationPress } from '#/common/hooks/debounce';
import { useOnce } from '#/common/hooks/useOnce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { BadgeDisplay } from '#/common/order/BadgeDisplay';
import { ItemCustomizationFriendlyType } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { pillRadius } from '#/foundation/scale';
import { to } from '#/router/actions';
import type { Navigation, ScreenProps } from '#/router/types';
import { openModalAction } from '#/state/actions/app/modal';
import { setItemCustomizationTypeAction } from '#/state/actions/items/itemDetails';
import { setProductGroupCustomizationTypeAction } from '#/state/actions/items/productGroupDetails';
import { getPrimaryOrDayPartBadge } from '#/state/actions/menu/menuBadge';
import { trackViewItem } from '#/state/analytics/item';
import { MENU_ITEM_DETAIL_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { nothingChosen } from './choices';
import { ItemFooter } from './ItemFooter';
import { ItemPage } from './ItemPage';
import { ItemSteps } from './ItemSteps';
import { ItemTitle } from './ItemTitle';
import { type Start, startCustomizing, startWithRecipe } from './itemStart';
import { chooseOpening, type Opening } from './openings';
import { describeItem } from './useAddItem';
import { useItemCustomization } from './useItemCustomization';
import { useItemLeave } from './useItemLeave';
import { type OpenedItem, useOpenedItem } from './useOpenedItem';

const { CUSTOMIZABLE, CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS, NOT_CUSTOMIZABLE } = ItemCustomizationFriendlyType;

/** The answers that found the item were lost on the way: they are asked for again. */
function useMissingAnswers(isMissing: boolean, goBack: () => void) {
  const dispatch = useAppDispatch();
  useOnce(() => {
    // The check sits inside the callback because hooks have to be called on each render, whatever
    // the opening is.
    if (!isMissing) return;
    captureException(new Error('MISSING_PRODUCT_GROUP_ITEMS'), { extra: { caughtIn: 'componentDidMount' } });
    // Confirming and dismissing both go back, since there is nothing to choose on the page behind
    // the dialog. Such an opening starts without steps, so going back means leaving.
    dispatch(
      openModalAction('CONFIRMATION_MODAL', {
        title: 'Oh Crumbs',
        content: 'We missed your last selection.  Please make your selection again to move forward.',
        isConfirmationModal: false,
        action: goBack,
        dismissAction: goBack,
      }),
    );
  });
}

function useItemView(opened: OpenedItem) {
  const { getState } = useStore<RootState>();
  // Reads the state when the view is reported instead of subscribing to it, so the event describes
  // the moment of opening and later changes cause no new render here.
  useOnce(() => trackViewItem(describeItem(opened, getState())));
}

/**
 * For openings that have no steps yet, such as the card, which gets its steps when the customer
 * leaves it.
 */
const noStart: Start = { steps: [], choices: nothingChosen };

function chooseStart(opening: Opening, sets: OpenedItem): Start {
  if (opening === 'customize') return startCustomizing(sets);
  return opening === 'recommended' ? startWithRecipe(sets) : noStart;
}

/** A card that the customer can leave for the steps counts nothing yet, and packaged food says itself what it has. */
const isCounted = ({ menuItem }: OpenedItem, opening: Opening) =>
  opening === 'card'
    ? menuItem?.details?.customizableIndicator === NOT_CUSTOMIZABLE && !menuItem.isPackagedItem
    : opening !== 'incomplete';

/** From the recipe card to the steps. That of a product group leads to its questions first. */
function useRecipeCard(navigation: Navigation, opened: OpenedItem, begin: (start: Start) => void) {
  const dispatch = useAppDispatch();
  const { menuItem, productGroup } = opened;
  // The kind is stored in either case, before the way parts. With no group, or with an item
  // already found in it, the steps begin on this screen. A group without an item id still has to
  // ask which item is meant.
  return (kind: ItemCustomizationFriendlyType) => {
    dispatch(setItemCustomizationTypeAction(kind));
    if (!productGroup || menuItem?.menuItemId)
      return begin(kind === CUSTOMIZABLE ? startCustomizing(opened) : startWithRecipe(opened));
    // The group gets the kind as well, so that it is still known after its questions. Its screen
    // takes the place of this one, so the card is not left behind it.
    dispatch(setProductGroupCustomizationTypeAction(kind));
    navigation.replace(to('ProductGroupDetails'));
  };
}

/** One item: what comes with it, what can be changed about it, and the way into the bag. */
export function MenuItemDetailsScreen({ navigation }: ScreenProps) {
  const opened = useOpenedItem();
  const { menuItem, productGroup, selectedProductGroupCondiments } = opened;
  // Decided on the first render and then kept. Clearing or changing the item in the store later
  // can't switch the screen to another opening.
  const [opening] = useState(() => chooseOpening(opened));
  // Starts true for the card alone, and nothing on this screen sets it back to true once the steps
  // have begun.
  const [isRecipeMode, setIsRecipeMode] = useState(opening === 'card');
  // Joins the answers of all questions into one list in their order, so a small size and oat milk
  // become a list of two. Being state, it stays the same array from render to render.
  const [groupCondiments] = useState(() => [...selectedProductGroupCondiments.values()].flat());
  const storeNumber = useAppSelector(state => state.orderSetup.orderSelectedStore?.storeNumber) ?? '';

  const way = useItemCustomization({
    menuItem,
    itemExtras: opened.itemExtras,
    groupCondiments,
    storeNumber,
    start: () => chooseStart(opening, opened),
    isCounted: isCounted(opened, opening),
  });
  const preferences = useAppSelector(state => state.session.preferences);
  // The badge belongs to the card and goes away with it.
  const badge = isRecipeMode ? getPrimaryOrDayPartBadge(menuItem?.details?.badgesList, preferences) : undefined;
  const leaveCard = useRecipeCard(navigation, opened, start => {
    // The steps are handed over before the card is dropped. With neither card nor steps the page
    // would show just the ingredient notes.
    way.begin(start);
    setIsRecipeMode(false);
  });
  const { leave, close } = useItemLeave(navigation, opened);
  // Leaving alone is guarded against repeated presses. Going back a step is not, so a customer can
  // walk back through several steps without waiting.
  const leaveOnce = useNavigationPress(leave);
  const goBack = () => (way.index > 0 ? way.goBack() : leaveOnce());
  // The device's back button and the arrow on the page share one function, so both go back a step
  // before they leave.
  useScreenBack(navigation, goBack);
  useMissingAnswers(opening === 'incomplete', goBack);
  useItemView(opened);
  // While the card of a group is shown its questions haven't been asked, so the page doesn't count
  // as a continuation yet.
  const isFollowUp = productGroup !== undefined && !isRecipeMode;

  // Progress includes the current step: the first of three gives 1/3 and the last gives 1. A
  // single step gives 0. The ingredients are an empty list, not undefined, when the card has none
  // to name, because undefined would bring up the steps instead.
  return (
    <ItemPage
      isFollowUp={isFollowUp}
      imageUrl={menuItem?.imageUrl ?? productGroup?.imageUrl}
      title={<ItemTitle opened={opened} calories={way.totalCaloriesCount} isRecipeMode={isRecipeMode} />}
      badge={badge && <BadgeDisplay badge={badge} itemCustomizationBadgeStyle={styles.badge} />}
      onBack={goBack}
      onClose={close}
      screen={MENU_ITEM_DETAIL_SCREEN}
      progress={way.steps.length > 1 ? (way.index + 1) / way.steps.length : 0}
      footer={
        <ItemFooter
          navigation={navigation}
          opened={opened}
          way={way}
          isRecipeMode={isRecipeMode}
          onTakeItPress={() => leaveCard(CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS)}
          onCustomizeItPress={() => leaveCard(CUSTOMIZABLE)}
        />
      }
    >
      <ItemSteps
        way={way}
        ingredients={isRecipeMode ? (menuItem?.details?.defaultCondiments ?? []) : undefined}
        isFollowUp={isFollowUp}
      />
    </ItemPage>
  );
}

/** A tile wears it in its corner, and rounds two of its own. */
const styles = StyleSheet.create({
  badge: {
    position: 'relative',
    alignSelf: 'center',
    borderRadius: pillRadius,
    borderTopLeftRadius: pillRadius,
    borderBottomRightRadius: pillRadius,
  },
});
