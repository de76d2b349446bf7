/*
 * Lets the customer pick among the kinds of one condiment and keeps the picks as a draft. Each
 * press goes through choose, which returns the next selection with an outcome, and the outcome
 * decides whether an alert is shown or the choice is tracked. Save calls close, and the onClose
 * handler passes the draft on to the opener together with the condiment's id. Cancel calls
 * dismiss, for which nothing is registered here.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { ImageSize, INVALID_CALORIES_COUNT } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { showAlert } from '#/platform/alert';
import { trackCustomizeItem } from '#/state/analytics/item';
import { MULTI_SELECTION_OPTIONAL_SCREEN } from '#/state/analytics/vocabulary';
import { type CondimentEntry, ItemCustomizationCell } from '../cells/ItemCustomizationCell';
import { getPlaceholderImage, ImageWithPlaceholder } from '../pictures/ImageWithPlaceholder';
import { ButtonPair } from './ButtonPair';
import { ChoiceList } from './ChoiceList';
import { among, choose, without } from './condimentChoice';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd } from './useDialogEnd';
import { useDialogHandle } from './useDialogHandle';

type Id = string | number;
type Selection = readonly CondimentEntry[];

type Props = {
  ref?: Ref<DialogHandle>;
  /** The condiment whose choices are shown. */
  id?: Id;
  title?: string;
  subText?: string | null;
  imageUrl?: string | null;
  condiments?: Selection;
  selectedMenuItemCondiments?: Selection;
  /**
   * Exactly 1 makes the list a single choice without check boxes. Other values, the default of 0
   * included, show check boxes.
   */
  maxSelectionAllowed?: number;
  isLockedParentCondimentSelection?: boolean;
  categoryName?: string;
  /**
   * Looked up by condimentId. Without the table a cell gets undefined; with it, a missing or null
   * entry becomes INVALID_CALORIES_COUNT, while a count of 0 stays 0.
   */
  choicesNutritionDetails?: Readonly<Record<Id, number | null | undefined>>;
  saveChoiceCondimentsSelection?: (selected: Selection, removed: Selection, id?: Id) => void;
};

/**
 * The name is sent both as the product and as the selection, and a missing one is sent as an empty
 * text.
 */
function trackChoice({ displayName }: CondimentEntry, categoryName = '') {
  trackCustomizeItem({
    action: 'complete',
    customize_category: categoryName,
    product_1_name: displayName ?? '',
    customize_selection: displayName ?? '',
    app_screen_view: MULTI_SELECTION_OPTIONAL_SCREEN,
  });
}

/** A condiment that comes in several kinds. What is chosen counts once it is saved. */
export function MultiSelectOptionalsModal(props: Props) {
  const { ref, id, title, subText, imageUrl, condiments = [], selectedMenuItemCondiments = [] } = props;
  const { maxSelectionAllowed = 0, isLockedParentCondimentSelection = false } = props;
  const { categoryName, choicesNutritionDetails: calories, saveChoiceCondimentsSelection } = props;
  // Passed as a function, so it runs on the first render only. Later changes of the props do not
  // reset what the customer has picked since.
  const [selected, setSelected] = useState(() => among(selectedMenuItemCondiments, condiments));
  const { close, dismiss } = useDialogEnd();
  useDialogHandle(ref, {
    onClose: () => saveChoiceCondimentsSelection?.(selected, without(selectedMenuItemCondiments, selected), id),
  });

  function press(choice: CondimentEntry) {
    // choose is given the limit and the lock along with the draft, so the rules of selection are
    // applied there and this method only acts on the result.
    const chosen = choose(selected, choice, { maxSelectionAllowed, isLockedParentCondimentSelection });
    // Outcomes other than 'full' and 'toggled' bring neither an alert nor a report.
    if (chosen.outcome === 'full') showAlert("You've reached the maximum number of selections.");
    if (chosen.outcome === 'toggled') trackChoice(choice, categoryName);
    // The selection is taken over for each outcome, not just for 'toggled'. The copy is a new
    // array each time, so a press renders again even if the entries are the same.
    setSelected([...chosen.selected]);
  }

  // With an imageUrl the picture's address is that text with the size suffix appended; if it is
  // missing or empty, the placeholder is passed instead. The cells get the draft as their
  // selection and not the prop, so a press shows at once, before anything is saved.
  return (
    <>
      <DialogBody hasOwnScroll>
        <View style={styles.picture}>
          <ImageWithPlaceholder
            source={{ uri: imageUrl && imageUrl + ImageSize.CHOICE_TYPE_HEADER }}
            placeholderSource={imageUrl ? undefined : getPlaceholderImage()}
            customStyle={PICTURE}
            imageStyle={PICTURE}
            resizeMode="contain"
          />
        </View>
        <DialogTitle style={styles.title}>{title}</DialogTitle>
        {isLockedParentCondimentSelection && <Text style={styles.required}>REQUIRED</Text>}
        {subText ? <DialogText style={styles.note}>{subText}</DialogText> : null}
        <ChoiceList name={title} isSingleChoice={maxSelectionAllowed === 1}>
          {condiments.map((condiment, index) => (
            <ItemCustomizationCell
              key={condiment.condimentId}
              condiment={condiment}
              selectedMenuItemCondiments={selected}
              isCheckBox={maxSelectionAllowed !== 1}
              caloriesCount={calories && (calories[condiment.condimentId] ?? INVALID_CALORIES_COUNT)}
              isLastElement={index === condiments.length - 1}
              onCellPress={press}
            />
          ))}
        </ChoiceList>
      </DialogBody>
      <ButtonPair isRow main={{ text: 'Save', onPress: close }} other={{ text: 'Cancel', onPress: dismiss }} />
    </>
  );
}

/**
 * Shared by the frame and both image styles, so that they keep one size. The component reads it
 * only when rendered and may stand above it, but styles spreads it as the module loads and has to
 * come after.
 */
const PICTURE = { width: 112, height: 70 };

const styles = StyleSheet.create({
  picture: { ...PICTURE, borderRadius: innerRadius, overflow: 'hidden' },
  title: { ...font(Weights.Bold), marginTop: 8 },
  required: { ...textStyles.caption, marginTop: 4, color: colors.red },
  note: { ...textStyles.small, marginTop: 4 },
});
