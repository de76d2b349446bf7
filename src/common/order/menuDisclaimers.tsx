import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  getNutritionDisclaimer,
  getSodiumWarningInfo,
  isGeneralDisclaimerFeatureEnabled,
  webPage,
} from '#/foundation/commonUtils';
import { ALLERGEN_URL } from '#/foundation/config';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Navigation } from '#/router/types';
import { trackAllergenLearnMoreLink } from '#/state/analytics/menu';
import { useAppSelector } from '#/state/hooks';
import { InlineLink } from '../buttons/InlineLink';
import { MenuItemIngredientInfo } from './MenuItemIngredientInfo';

type NoteProps<Name extends string> = { [Text in Name]: string } & { style?: StyleProp<ViewStyle> };

const Note = ({ text, style }: NoteProps<'text'>) => (
  <View style={style}>
    <Text style={styles.note}>{text}</Text>
  </View>
);

/** What every menu has to say of its numbers. */
export const GetGeneralMenuDisclaimer = ({ nutritionDisclaimer, style }: NoteProps<'nutritionDisclaimer'>) =>
  nutritionDisclaimer ? <Note text={nutritionDisclaimer} style={style} /> : null;

/** What the star beside an item's name means: only the kitchen can say. */
export const GetAllergenDisclaimer = ({ allergenDisclaimer, style }: NoteProps<'allergenDisclaimer'>) => (
  <Note text={`*${allergenDisclaimer}`} style={style} />
);

type AllergenProps = { onLearnMorePress?: () => void; style?: StyleProp<ViewStyle> };

export function PredefinedAllergenDisclaimers({ onLearnMorePress, style }: AllergenProps) {
  const learnMore = () => {
    trackAllergenLearnMoreLink({ app_screen_view: 'AllergenDisclaimerFooter' });
    onLearnMorePress?.();
  };
  return (
    <View style={style}>
      <Text style={textStyles.small}>
        Allergens are present in our food service area, <InlineLink onPress={learnMore}>{'learn\u00a0more'}</InlineLink>
        . Products are intended for immediate consumption. Do not reheat hot foods.
      </Text>
    </View>
  );
}

type IngredientProps = {
  /** Of the shown category, or of one step of an item. */
  allergenDisclaimer?: string;
  /** Nothing above can have the mark for salt. */
  isWithoutSodium?: boolean;
  /** Without a store there are no numbers to speak of. */
  isBeforeStore?: boolean;
  children?: ReactNode;
};

/** What has to be said below whatever can be eaten. */
export function IngredientNotes(props: IngredientProps) {
  const { allergenDisclaimer, isWithoutSodium = false, isBeforeStore = false, children } = props;
  const preferences = useAppSelector(state => state.session.preferences);
  const sodiumThreshold = useAppSelector(state => state.orderingSummary.selectedStore?.sodiumThreshold);
  const hasNumbers = !isBeforeStore && isGeneralDisclaimerFeatureEnabled(preferences);
  const nutrition = (hasNumbers && getNutritionDisclaimer(preferences)) || '';
  return (
    <View style={styles.notes}>
      {!isBeforeStore && !isWithoutSodium && (
        <MenuItemIngredientInfo sodiumWarningInfo={getSodiumWarningInfo(preferences, sodiumThreshold)} />
      )}
      {nutrition || allergenDisclaimer ? (
        <Text style={textStyles.caption} accessibilityRole="header">
          Ingredient Information
        </Text>
      ) : null}
      {allergenDisclaimer ? <GetAllergenDisclaimer allergenDisclaimer={allergenDisclaimer} /> : null}
      {children}
      <GetGeneralMenuDisclaimer nutritionDisclaimer={nutrition} />
    </View>
  );
}

type Props = Omit<IngredientProps, 'children'> & { navigation: Navigation };

/** The same below every page of the menu, with a word on what else is made there. */
export function MenuNotes({ navigation, ...notes }: Props) {
  const learnMore = () => navigation.navigate(webPage(ALLERGEN_URL));
  return (
    <IngredientNotes {...notes}>
      <PredefinedAllergenDisclaimers onLearnMorePress={learnMore} />
    </IngredientNotes>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 8, paddingHorizontal: sideMargin, paddingTop: 28, paddingBottom: 32 },
  note: textStyles.note,
});
