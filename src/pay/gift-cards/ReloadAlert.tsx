/*
 * Lets the customer pick the balance at which a gift card's warning is due, out of options loaded
 * for that card. The options and any load error come from the store, while the tapped value stays
 * in the component until it is saved. What is marked is the tapped value or, before any tap, the
 * option that came back as selected. Saving dispatches the card's ID with that value, and the main
 * button is given a reason to be off until something has been tapped.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { ListCard } from '#/common/cells/ListCard';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { SelectedCellView } from '#/common/pictures/SelectionPicture';
import { colors } from '#/foundation/colors';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { getReloadAlertAction, loadReloadAlertAction } from '#/state/actions/giftCards/reloadAlert';
import { RELOAD_ALERT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Below which balance a gift card counts as low. */
export function ReloadAlertScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { thresholds, error } = useAppSelector(state => state.reloadAlert);
  const giftCardID = navigation.getParam('giftCardID', -1);
  /** Untouched until the first tap. */
  const [choice, setChoice] = useState<number>();
  // Worked out on each render instead of being copied into state, so options that arrive late are
  // marked without an effect. With options 10 and 25, of which 25 is selected, 25 is marked at
  // first, and after a tap on 10 it is 10. The ?? keeps a tapped 0, which || would discard.
  const chosen = choice ?? thresholds?.find(({ isSelected }) => isSelected)?.customizedThresholdValue;

  // Serves both the first load and the retry button, so a retry asks for the same card.
  const load = () => dispatch(getReloadAlertAction(giftCardID));
  // Wrapping it as an effect event lets the effect call it without naming it as a dependency. load
  // is a new function on each render, and as a dependency it would start a request every time.
  const loadAtOnce = useEffectEvent(load);
  // Runs once on mount. The void keeps the result of dispatch from being returned to React, which
  // would take it for a cleanup function.
  useEffect(() => void loadAtOnce(), []);

  // Tells two kinds of nothing apart: no options at all, which offers a retry, and an empty list,
  // which is a valid answer and has none. With options it returns false, and the form is drawn.
  function findFace() {
    if (!thresholds) return <FailedFace title="We couldn’t load your reload alert" error={error} onRetry={load} />;
    return thresholds.length === 0 && <PageFace picture="bell" title="There are no alerts for this card." />;
  }

  function save() {
    // The check is for undefined, so a threshold of 0 can be saved. It also narrows the type for
    // the action.
    if (chosen !== undefined) dispatch(loadReloadAlertAction({ giftCardID, customThreshold: chosen }));
  }

  // The value serves as key and as the mark of the chosen row, so it has to be unique among the
  // options. whyOff looks at choice and not at chosen: an option that is merely preselected is
  // already in force and gives nothing to save.
  return (
    <View style={flex1}>
      <PageArea isLoading={!thresholds && !error} face={findFace()}>
        <ScrollView contentContainerStyle={styles.page}>
          <Text style={textStyles.heading} accessibilityRole="header">
            Warn me when my balance is:
          </Text>
          <ListCard role="radiogroup" accessibilityLabel="Warn me when my balance is">
            {thresholds?.map(({ customizedThresholdName: name, customizedThresholdValue: value }) => (
              <Pressable
                key={value}
                style={({ pressed }) => [styles.row, pressed && styles.pressed]}
                accessibilityRole="radio"
                aria-checked={value === chosen}
                onPress={() => setChoice(value)}
              >
                <Text style={styles.name}>{name}</Text>
                <SelectedCellView isSelected={value === chosen} />
              </Pressable>
            ))}
          </ListCard>
        </ScrollView>
        <PageFooter
          main={{ text: 'Save', onPress: save, testID: 'save_bttn' }}
          whyOff={choice === undefined && 'Choose another balance to save it.'}
        />
      </PageArea>
    </View>
  );
}

ReloadAlertScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Modify Reload Alert</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={RELOAD_ALERT_SCREEN} />,
} satisfies ScreenOptions;

/**
 * The name takes all the free width, which puts the selection marks in one line at the right edge.
 */
const styles = StyleSheet.create({
  page: { gap, paddingHorizontal: sideMargin, paddingVertical: 20 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  pressed: { backgroundColor: colors.lightGrey },
  name: { ...textStyles.body, flex: 1 },
});
