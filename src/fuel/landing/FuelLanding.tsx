/*
 * Draws the Fuel tab: the store to fuel up at, the customer's rewards where points can be spent on
 * fuel, and a way to the instructions. useFuelHome decides when to load, and the results come back
 * through the fuel state, which the tiles read for themselves. This screen only chooses between a
 * loading face, a failed face and the page, and hides the rewards while they are being renewed.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { cardStyles } from '#/common/cells/cardStyles';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { FadingView, QUICK_ANSWER_MS } from '#/common/pictures/FadingView';
import { Icon } from '#/common/pictures/Icon';
import { IconDisc } from '#/common/pictures/IconDisc';
import { colors } from '#/foundation/colors';
import { fuelDisclaimer, isRewardsFuelBurnEnabled, pointsEarnedPerGallon } from '#/foundation/commonUtils';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { useAppSelector } from '#/state/hooks';
import { FuelScreenRewardsTileView } from './FuelRewardsTile';
import { FuelScreenSelectedStoreTileView } from './SelectedStoreTile';
import { useFuelHome } from './useFuelHome';

type LearnMoreProps = { instructionsText: string; onPress: () => void };

/**
 * The whole card is one button, so the words and the arrow inside need no press handling of their
 * own.
 */
const FuelLearnMoreTileView = ({ instructionsText, onPress }: LearnMoreProps) => (
  <Pressable style={[cardStyles.container, styles.learn]} accessibilityRole="button" onPress={onPress}>
    <IconDisc name="fuel" size={56} />
    <View style={flex1}>
      <Text style={textStyles.heading}>Fueling Up with the App is Easy!</Text>
      <Text style={styles.learnHow}>{instructionsText}</Text>
    </View>
    <Icon name="next" size={20} color={colors.boulder} />
  </Pressable>
);

/** The Fuel tab: where to fuel up, and what it brings. */
export function FuelLandingScreen({ navigation }: ScreenProps) {
  const preferences = useAppSelector(state => state.session.preferences);
  const { isHomeLoading, error, failedRequest, currentFuelOrder } = useAppSelector(state => state.fuel);
  // The hook loads by itself on focus, on return to the app and on a change of the location
  // settings; load is needed here only for the retry.
  const { load, isAsked } = useFuelHome(navigation);
  // Governs both the line on points per gallon and the rewards tile, so the two come and go
  // together.
  const canBurnPoints = isRewardsFuelBurnEnabled(preferences);
  const disclaimer = fuelDisclaimer(preferences);

  // A running load outweighs an earlier failure, so a retry shows the loading face again.
  const hasFailed = failedRequest === 'home' && !isHomeLoading;
  // An existing order keeps the page up even when a later load fails. Without one, the page gives
  // way to loading or failure once the customer has been asked for the location. Before that it is
  // drawn all the same, and its store tile says that a store is being located.
  if (!currentFuelOrder && (isAsked || hasFailed)) {
    return (
      <PageArea
        isLoading={!hasFailed}
        face={<FailedFace title="We couldn’t find the pumps" error={error} onRetry={() => load(false)} />}
      />
    );
  }
  // During a reload the rewards fade out but keep their place, so the card below them doesn't jump
  // and the last visit's offers aren't taken for current ones.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View>
        <Text style={textStyles.title} accessibilityRole="header">
          FUEL UP
        </Text>
        {canBurnPoints && (
          <View style={styles.earn}>
            <Text style={textStyles.body}>{`Earn ${pointsEarnedPerGallon(preferences)}`}</Text>
            <Icon name="rewards" size={16} color={colors.red} isFilled />
            <Text style={textStyles.body}>Per Gallon*</Text>
          </View>
        )}
      </View>
      <FuelScreenSelectedStoreTileView />
      {canBurnPoints && (
        <FadingView isVisible={!isHomeLoading} duration={QUICK_ANSWER_MS} keepsPlace>
          <FuelScreenRewardsTileView />
        </FadingView>
      )}
      <FuelLearnMoreTileView instructionsText="LEARN HOW" onPress={() => navigation.navigate(to('FuelHowItWorks'))} />
      {disclaimer ? <Text style={styles.disclaimer}>{disclaimer}</Text> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap, paddingHorizontal: sideMargin, paddingVertical: 16 },
  earn: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  learn: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    padding: 16,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  learnHow: { ...textStyles.caption, color: colors.red, letterSpacing: 1 },
  disclaimer: { ...textStyles.note, textAlign: 'center' },
});
