import { IngredientNotes } from '#/common/order/menuDisclaimers';
import { selectionOf } from './choices';
import { ItemScroll } from './ItemPage';
import { Recipe } from './Recipe';
import { StepPage } from './StepPage';
import { StepPager } from './StepPager';
import type { useItemCustomization } from './useItemCustomization';

type Props = {
  way: ReturnType<typeof useItemCustomization>;
  /** What the recipe card lists, while it is shown. */
  ingredients?: readonly string[];
  /** Questions of a product group came before these. */
  isFollowUp?: boolean;
};

/** What there is to choose of an item, or what it comes with. */
export function ItemSteps({ way, ingredients, isFollowUp }: Props) {
  if (ingredients) return <Recipe ingredients={ingredients} />;
  if (way.steps.length === 0) {
    return (
      <ItemScroll isReadOnly>
        <IngredientNotes />
      </ItemScroll>
    );
  }
  return (
    <StepPager
      steps={way.steps}
      index={way.index}
      onSnapToItem={way.unlock}
      renderStep={(step, isShown) => (
        <StepPage
          step={step}
          isShown={isShown}
          isFirst={step === way.steps[0] && !isFollowUp}
          selection={selectionOf(way.choices, step)}
          selectedCondimentsChoice={way.choices.selectedCondimentsChoice}
          hiddenCondiments={way.hiddenCondiments}
          hasCalories
          caloriesById={way.caloriesById}
          onPress={way.press}
          onPressMark={way.pressMark}
        />
      )}
    />
  );
}
