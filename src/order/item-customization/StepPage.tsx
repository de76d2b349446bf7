/*
 * Draws one question of an item: a heading, a card with a row for each offered condiment, and the
 * ingredient notes. The page holds no selection of its own. It receives the selected condiments
 * and, separately, the choices grouped by the condiment that owns them, and joins both for each
 * row by id. A tap goes back up through `onPress` or `onPressMark` with the set added, and the new
 * selection returns as props.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemCustomizationCell } from '#/common/cells/ItemCustomizationCell';
import { useStable } from '#/common/hooks/useStable';
import { IngredientNotes } from '#/common/order/menuDisclaimers';
import { colors } from '#/foundation/colors';
import { INVALID_CALORIES_COUNT } from '#/foundation/constants';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useHeadingFocus } from '#/platform/pageFocus';
import { leadsOn } from '#/platform/pressKeys';
import type { Condiment, CondimentSet } from '#/state/actions/items/condiment';
import { type ChosenByOwner, hasChoices } from '#/state/actions/items/condimentSelection';
import type { CaloriesById } from '#/state/services/items/nutrition';
import { ItemScroll } from './ItemPage';

/**
 * `memo` compares these one by one with the previous ones, so an array or function built anew in
 * every render would draw the row again. That is why the chosen choices arrive as one joined
 * string, which is compared by its text.
 */
type RowProps = {
  condiment: Condiment;
  isSelected: boolean;
  /** The names of its chosen choices. */
  choices: string;
  isCheckBox: boolean;
  caloriesCount?: number | null;
  isLast: boolean;
  onPress: (condiment: Condiment) => void;
  onPressMark: (condiment: Condiment) => void;
};

/** Drawn anew only when something about this one has changed: a tap must feel the same among 200 of them. */
const CondimentRow = memo(({ condiment, isSelected, choices, isLast, onPress, onPressMark, ...row }: RowProps) => (
  <ItemCustomizationCell
    {...row}
    condiment={condiment}
    shouldShowCondimentImage
    selectedMenuItemCondiments={isSelected ? [condiment] : undefined}
    condimentChoices={choices}
    isLastElement={isLast}
    onCellPress={onPress}
    onCheckedCellPress={onPressMark}
  />
));

type Props = {
  step: CondimentSet;
  isShown: boolean;
  isFirst: boolean;
  selection: readonly Condiment[];
  selectedCondimentsChoice: ChosenByOwner;
  hiddenCondiments?: readonly Condiment[];
  /** Left out where nobody counts. */
  caloriesById?: CaloriesById;
  hasCalories?: boolean;
  onPress: (set: CondimentSet, condiment: Condiment) => void;
  onPressMark: (set: CondimentSet, condiment: Condiment) => void;
};

/**
 * One shared empty list. A literal `[]` as the default for `hiddenCondiments` would be a new array
 * in every render, and the memo of the shown condiments would never hold.
 */
const nobody: readonly Condiment[] = [];

/**
 * The calories of a condiment, or of the one choice under it; undefined for several choices, and null until the counts have come.
 */
function countOf(condiment: Condiment, chosen: readonly Condiment[], caloriesById: CaloriesById | undefined) {
  // For a condiment with choices only the chosen ones count. Mayo with "light" gives the count of
  // light; with "light" and "extra", or with nothing chosen yet, the result is undefined.
  const counted = hasChoices(condiment) ? chosen : [condiment];
  const [only] = counted;
  if (!only || counted.length > 1) return undefined;
  // Once the map is there, an id without a count gives `INVALID_CALORIES_COUNT`, so it stays
  // distinct from the null of counts still to come. A count of 0 is kept, because `??` replaces
  // only null and undefined.
  return caloriesById ? (caloriesById.get(only.condimentId) ?? INVALID_CALORIES_COUNT) : null;
}

/** One question of an item, with its answers. */
export const StepPage = memo((props: Props) => {
  const { step, isShown, isFirst, selection, selectedCondimentsChoice, hiddenCondiments = nobody, hasCalories } = props;
  // The rows get a handler that takes just the condiment; the set is added here, so one function
  // serves the whole card.
  const press = useStable((condiment: Condiment) => props.onPress(step, condiment));
  const pressMark = useStable((condiment: Condiment) => props.onPressMark(step, condiment));
  // In a selection made by choices.ts the chosen choices stand in for their condiment: with
  // "light" chosen the set holds light, not mayo. The mayo row is then not selected and shows its
  // answer through `choices`.
  const selectedIds = useMemo(() => new Set(selection.map(({ condimentId }) => condimentId)), [selection]);
  // Hidden condiments are matched by id, so they need not be the same objects as those of the
  // step. The last row is worked out from this list, not from the whole step.
  const shown = useMemo(
    () =>
      step.condiments.filter(({ condimentId }) => !hiddenCondiments.some(hidden => hidden.condimentId === condimentId)),
    [step, hiddenCondiments],
  );
  // Radio buttons are left for steps that need exactly one answer. With a minimum of 0 and a
  // maximum of 1 the rows are check boxes, since that answer can be taken back.
  const isCheckBox = step.maxItems > 1 || step.minItems === 0;
  const heading = useHeadingFocus(isShown);

  return (
    <ItemScroll isShown={isShown} hasSmallHeader={!isFirst}>
      <View style={styles.heading}>
        <Text ref={heading} style={textStyles.heading} numberOfLines={1} accessibilityRole="header">
          {step.displayName}
        </Text>
        {step.subText ? (
          <Text style={textStyles.small} numberOfLines={5}>
            {step.subText}
          </Text>
        ) : null}
      </View>
      <View
        style={styles.card}
        role={isCheckBox ? 'group' : 'radiogroup'}
        accessibilityLabel={step.displayName}
        {...leadsOn}
      >
        {shown.map((condiment, index) => {
          const chosen = selectedCondimentsChoice.get(condiment.condimentId) ?? nobody;
          return (
            <CondimentRow
              key={`Condiment${step.condimentSetId}-${condiment.condimentId}`}
              condiment={condiment}
              isSelected={selectedIds.has(condiment.condimentId)}
              choices={chosen.map(({ displayName }) => displayName).join(', ')}
              isCheckBox={isCheckBox}
              caloriesCount={hasCalories ? countOf(condiment, chosen, props.caloriesById) : undefined}
              isLast={index === shown.length - 1}
              onPress={press}
              onPressMark={pressMark}
            />
          );
        })}
      </View>
      <IngredientNotes allergenDisclaimer={step.allergenDisclaimer} />
    </ItemScroll>
  );
});

const styles = StyleSheet.create({
  heading: { paddingHorizontal: sideMargin, paddingTop: 20, paddingBottom: 12, gap: 2 },
  card: {
    marginHorizontal: sideMargin,
    paddingLeft: 12,
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
});
