/*
 * Asks the questions of a product group until the answers lead to an item. The group is read from
 * the store once, and the questions hook turns it into steps, keeps the answers and moves on. The
 * pager draws a page for each step, and the footer offers a button where a tap alone doesn't lead
 * further. Going back returns to the previous question, or leaves from the first one and clears
 * the store. A group that can't lead to an item is reported and closed through a dialog.
 */
import { useState } from 'react';
import { useStore } from 'react-redux';
import { useNavigationPress } from '#/common/hooks/debounce';
import { useOnce } from '#/common/hooks/useOnce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import type { ScreenProps } from '#/router/types';
import { clearItemDetailsAction, clearProductGroupDetailsAction } from '#/state/actions/bag/itemClearing';
import type { ProductGroup } from '#/state/actions/items/productGroup';
import { trackViewItem } from '#/state/analytics/item';
import { getDeliveryMethod } from '#/state/analytics/pickup';
import { PRODUCT_GROUP_DETAIL_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { hasEnough, selectionOf } from './choices';
import { isUsable, ohCrumbsAction, reportUnusable } from './groupTrouble';
import { ItemHeaderText } from './ItemHeader';
import { ItemPage } from './ItemPage';
import { ContinueCustomizingMenuItemFooter } from './itemFooters';
import { askFor } from './openings';
import { StepPage } from './StepPage';
import { StepPager } from './StepPager';
import { useGroupQuestions } from './useGroupQuestions';

/** The group that the screen was opened for; it stays while the screen leaves. */
function useOpenedGroup() {
  const { getState } = useStore<RootState>();
  // Taken once, without subscribing. Closing clears the group in the store, and this copy keeps
  // name, picture and questions on the page meanwhile.
  const [productGroup] = useState(() => getState().productGroupMenuItem.productGroup);
  useOnce(() => {
    // Read when the view is reported, so the event holds the state at opening. The store number
    // comes from the selected store, or else from the menu.
    const { orderSetup, orderingSummary, menu, analyticsData } = getState();
    trackViewItem({
      currency: 'USD',
      app_screen_view: PRODUCT_GROUP_DETAIL_SCREEN,
      fulfillment_method: getDeliveryMethod(orderSetup.deliveryMethod),
      store_number: orderingSummary.selectedStore?.storeNumber ?? menu.storeNumber ?? undefined,
      item_id: productGroup?.productGroupId,
      item_name: productGroup?.displayName,
      item_category: menu.parentSelectedCategoryName ?? '',
      parent_category: analyticsData.trackedMenuItem?.parentCategoryName ?? '',
      quantity: 1,
    });
  });
  return productGroup;
}

/** Without questions, or with one that has no answers, the group leads nowhere. */
function useUnusableGroup(productGroup: ProductGroup | undefined, close: () => void) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  useOnce(() => {
    // A screen without any group is passed over here: there is no dialog and no report for it.
    if (!productGroup || isUsable(productGroup)) return;
    reportUnusable(productGroup, getState());
    // The dialog gets the closing function, so the customer ends up back where another item can be
    // selected.
    dispatch(ohCrumbsAction('This item is unavailable right now. Select a new item to continue', close));
  });
}

/** The way on where answering isn't it: any number may do, or the answer was there already. */
function GroupFooter({ step, choices, goOn }: Pick<ReturnType<typeof useGroupQuestions>, 'step' | 'choices' | 'goOn'>) {
  // Answers are in the store once they have led to an item, so a filled map means that it has been
  // asked for.
  const isItemOnItsWay = useAppSelector(
    ({ productGroupMenuItem }) => productGroupMenuItem.selectedProductGroupCondiments.size > 0,
  );
  if (!step) return null;
  const isMet = hasEnough(choices, step);
  // A size of exactly one shows no button while unanswered, since the tap will move on, and none
  // while its item loads. It does show one when the answer is there and nothing is loading, as
  // after going back or when editing. A milk of one to two always shows the button.
  if (step.minItems === step.maxItems && (!isMet || isItemOnItsWay)) return null;
  // The text tells what is still to be chosen and is undefined once the step has enough.
  const whyOff = isMet ? undefined : askFor(step);
  return <ContinueCustomizingMenuItemFooter onContinuePress={goOn} whyOff={whyOff} />;
}

/** One entry of the menu that stands for several items: a few questions tell which. */
export function ProductGroupDetailsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const productGroup = useOpenedGroup();
  const questions = useGroupQuestions(productGroup);
  const { steps, index, choices } = questions;

  // Goes back before clearing the store. The details of the item are kept in combo mode, which is
  // looked up at the moment of closing and not when the screen was drawn.
  const close = () => {
    navigation.goBack();
    dispatch(clearProductGroupDetailsAction());
    if (!getState().item.isComboMode) dispatch(clearItemDetailsAction());
  };
  // Guards against leaving twice on a quick second press. Steps back between questions are not
  // held up by it.
  const leaveOnce = useNavigationPress(close);
  const goBack = () => (index > 0 ? questions.goBack() : leaveOnce());
  // The device's back button does the same as the arrow on the page: one question back, or out
  // from the first.
  useScreenBack(navigation, goBack);
  useUnusableGroup(productGroup, close);

  return (
    <ItemPage
      imageUrl={productGroup?.imageUrl}
      title={<ItemHeaderText displayName={productGroup?.displayName ?? ''} subText={productGroup?.subText} />}
      onBack={goBack}
      onClose={close}
      screen={PRODUCT_GROUP_DETAIL_SCREEN}
      footer={<GroupFooter {...questions} />}
    >
      <StepPager
        steps={steps}
        index={index}
        onSnapToItem={questions.unlock}
        renderStep={(step, isShown) => (
          <StepPage
            step={step}
            isShown={isShown}
            isFirst={step === steps[0]}
            selection={selectionOf(choices, step)}
            selectedCondimentsChoice={choices.selectedCondimentsChoice}
            onPress={questions.press}
            onPressMark={questions.pressMark}
          />
        )}
      />
    </ItemPage>
  );
}
