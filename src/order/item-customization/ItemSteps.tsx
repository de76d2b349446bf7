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
};

/** What there is to choose of an item, or what it comes with. */
export function ItemSteps({ way, ingredients }: Props) {
  if (ingredients) return <Recipe ingredients={ingredients} />;
  if (way.steps.length === 0) {
    return (
      <ItemScroll>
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
          isFirst={step === way.steps[0]}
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
