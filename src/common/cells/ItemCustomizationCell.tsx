/*
 * Draws one row of a condiment list, with its texts, an optional picture and a check or radio
 * mark, and hands taps to its owner. The row keeps no selection: on each draw it works that out
 * from the condiment, the names of its choices and the list of selected condiments. A plain row is
 * one pressable with the mark inside it. A row that is locked or has chosen names under it gets a
 * second pressable around the mark, so that a tap on the row and a tap on the mark can do
 * different things.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { ImageSize } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { formatCurrency } from '#/foundation/formatters';
import { innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useRowPress } from '../hooks/debounce';
import { FoodPicture } from '../pictures/FoodPicture';
import { ImageCheckIcon, SelectedCellView } from '../pictures/SelectionPicture';

/** What a row shows of a condiment, or of one of its choices. */
export type CondimentEntry = {
  readonly condimentId: string | number;
  readonly displayName?: string | null;
  readonly imageUrl?: string | null;
  readonly price?: number | null;
  readonly hasAllergenDisclaimer?: boolean | null;
  readonly condimentExtraInfo?: string | null;
  readonly recommended?: boolean | null;
  /** Comes with the item, and can't be taken away. */
  readonly isLockedParentCondimentSelection?: boolean | null;
  /**
   * Tells a choice under a condiment from the condiment itself. Null, an empty string and 0 all
   * count as having no parent, since isLockedParent tests for truthiness.
   */
  readonly parentCondimentId?: string | number | null;
};

type Props<Entry extends CondimentEntry> = {
  condiment?: Entry;
  shouldShowCondimentImage?: boolean;
  /** The names of what was chosen under this condiment. */
  condimentChoices?: string;
  selectedMenuItemCondiments?: readonly CondimentEntry[];
  /** One of several may be chosen, or just one. */
  isCheckBox: boolean;
  /** Null while it is still to come: its line waits empty. */
  caloriesCount?: number | null;
  isLastElement?: boolean;
  onCellPress: (condiment: Entry) => void;
  /** The mark of a row with choices under it. */
  onCheckedCellPress?: (condiment: Entry) => void;
};

/**
 * The lock flag alone isn't enough, because a choice under a locked condiment can carry it too.
 * Only an entry without a parent is the one that shows REQUIRED and has its mark disabled.
 */
const isLockedParent = ({ isLockedParentCondimentSelection, parentCondimentId }: CondimentEntry) =>
  isLockedParentCondimentSelection === true && !parentCondimentId;

const NO_BREAK_SPACE = '\u00a0';

/**
 * Undefined and null differ here. Undefined gives an empty string, which Details drops; null gives
 * a no-break space, which is truthy, passes the filter there and holds the line's height until the
 * number comes. A count of 0 reads "0 cal", while -1 reads "n/a cal".
 */
function caloriesText(count?: number | null) {
  if (count === undefined) return '';
  if (count === null) return NO_BREAK_SPACE;
  return count > -1 ? `${count} cal` : 'n/a cal';
}

type MarkProps = { isCheckBox: boolean; isSelected: boolean; isLocked: boolean };

/**
 * The grey look needs a checkbox that is both selected and locked. A radio mark takes no notice of
 * isLocked.
 */
const Mark = ({ isCheckBox, isSelected, isLocked }: MarkProps) =>
  isCheckBox ? (
    <ImageCheckIcon isSelected={isSelected} style={isSelected && isLocked && styles.locked} />
  ) : (
    <SelectedCellView isSelected={isSelected} />
  );

function Details({ condiment, choices, calories }: { condiment: CondimentEntry; choices: string; calories: string }) {
  const { displayName, price, hasAllergenDisclaimer, condimentExtraInfo, recommended } = condiment;
  // Stands before the name and again before the choices, where a Text of its own turns it red. The
  // trailing space keeps it off the word that follows.
  const allergen = hasAllergenDisclaimer ? '* ' : '';
  // A missing price, 0 and a negative one all leave the cost out, so that a free condiment doesn't
  // read as an extra charge.
  const cost = price && price > 0 ? `+${formatCurrency(price)}` : '';
  // Empty parts go before the join, so that no gap is left at either end: 120 calories without a
  // price give just "120 cal". With neither part the result is empty and the line isn't drawn.
  const numbers = [calories, cost].filter(Boolean).join('  ');
  return (
    <View style={styles.details}>
      {recommended && !condiment.isLockedParentCondimentSelection && <Text style={styles.tag}>RECOMMENDED</Text>}
      {isLockedParent(condiment) && <Text style={styles.tag}>REQUIRED</Text>}
      <Text style={styles.name} numberOfLines={2}>
        {allergen}
        {displayName}
      </Text>
      {choices ? (
        <Text style={styles.choices}>
          <Text style={styles.allergen}>{allergen}</Text>
          {choices}
        </Text>
      ) : null}
      {condimentExtraInfo ? (
        <Text style={styles.note} numberOfLines={2}>
          {condimentExtraInfo}
        </Text>
      ) : null}
      {numbers ? <Text style={styles.note}>{numbers}</Text> : null}
    </View>
  );
}

const CondimentPicture = ({ imageUrl }: Pick<CondimentEntry, 'imageUrl'>) => (
  <View style={styles.picture}>
    <FoodPicture url={imageUrl} size={ImageSize.CONDIMENT_LIST} style={PICTURE} resizeMode="contain" />
  </View>
);

/** A condiment as it is offered. Its owner knows what is selected, and what a tap does. */
export function ItemCustomizationCell<Entry extends CondimentEntry>(props: Props<Entry>) {
  // caloriesCount gets no default, because caloriesText treats undefined and null differently.
  const { condiment, condimentChoices = '', selectedMenuItemCondiments = [], isCheckBox, caloriesCount } = props;
  const { shouldShowCondimentImage = false, isLastElement = false, onCellPress, onCheckedCellPress } = props;
  // Both hooks have to run before the early return below: React needs the same hooks in the same
  // order on each draw, also when the condiment arrives later.
  const press = useRowPress(onCellPress);
  const pressMark = useRowPress(onCheckedCellPress);
  if (!condiment) return null;

  const isLocked = isLockedParent(condiment);
  // Either sign is enough: names of choices under the condiment, or its own id in the list. Ids
  // are compared strictly, so both sides must hold the same type: 12 doesn't match "12".
  const isSelected =
    condimentChoices !== '' ||
    selectedMenuItemCondiments.some(({ condimentId }) => condimentId === condiment.condimentId);
  // With a mark of its own the row still takes taps when the condiment is locked; only the mark is
  // disabled then.
  const hasMarkOfItsOwn = isLocked || condimentChoices !== '';
  // Choices under a locked condiment look locked too: one of them always stays.
  const isKept = condiment.isLockedParentCondimentSelection === true;
  // Built once and placed in one of two spots below: inside the row's pressable, or in a pressable
  // beside it. It gets isKept, not isLocked, so that the choices under a locked condiment turn
  // grey as well.
  const mark = <Mark isCheckBox={isCheckBox} isSelected={isSelected} isLocked={isKept} />;
  // Role and state go to whichever pressable holds the mark. If that is the separate one, the row
  // itself is announced as a plain button, so that the checked state isn't read out twice.
  const choice = {
    accessibilityRole: isCheckBox ? 'checkbox' : 'radio',
    'aria-checked': isSelected,
  } as const;
  // The selection is part of the id: condiment 7 gives "menu_item_cell_7", and
  // "menu_item_cell_7_selected" once it is chosen. Tests that look a row up have to follow that
  // change.
  const testID = `menu_item_cell_${condiment.condimentId}${isSelected ? '_selected' : ''}`;

  return (
    <View style={[styles.row, !isLastElement && styles.separated]}>
      <Pressable
        {...(hasMarkOfItsOwn ? { accessibilityRole: 'button' } : choice)}
        style={({ pressed }) => [styles.main, pressed && styles.pressed]}
        onPress={() => press(condiment)}
        testID={getTestID(testID)}
      >
        {shouldShowCondimentImage && <CondimentPicture imageUrl={condiment.imageUrl} />}
        <Details condiment={condiment} choices={condimentChoices} calories={caloriesText(caloriesCount)} />
        {!hasMarkOfItsOwn && <View style={styles.mark}>{mark}</View>}
      </Pressable>
      {hasMarkOfItsOwn && (
        <Pressable
          {...choice}
          style={styles.mark}
          accessibilityLabel={condiment.displayName ?? undefined}
          disabled={isLocked}
          onPress={() => pressMark(condiment)}
        >
          {mark}
        </Pressable>
      )}
    </View>
  );
}

/**
 * Shared by the picture and the box that clips its corners, so the two must stay the same size.
 * CondimentPicture stands above this line but reads it only when drawn, after the module has
 * loaded.
 */
const PICTURE = { width: 64, height: 40 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch', minHeight: 56 },
  separated: { borderBottomWidth: 1, borderBottomColor: colors.separator },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  pressed: { opacity: 0.5 },
  picture: { ...PICTURE, marginRight: 12, borderRadius: innerRadius, overflow: 'hidden' },
  details: { flex: 1, gap: 2 },
  tag: { ...textStyles.caption, color: colors.red },
  name: { ...textStyles.body, ...font(Weights.Medium) },
  choices: {
    ...textStyles.small,
    ...font(Weights.SemiBold),
    color: colors.heavyMetal,
    textDecorationLine: 'underline',
  },
  allergen: { color: colors.red },
  note: textStyles.small,
  mark: { width: 56, alignItems: 'center', justifyContent: 'center' },
  locked: { borderColor: colors.grayLight, backgroundColor: colors.grayLight },
});
