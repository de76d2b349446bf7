/*
 * Confirms that the store has been told the spot, shows its number and offers trivia for the wait.
 * The number is read from the order through useCheckIn, not passed on by the arrive screen. The
 * page keeps no state of its own and sends nothing about the order; it leads on to the trivia or
 * to a call.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { CheckInSign, commonStyles } from '#/common/fields/CheckInSign';
import { colors } from '#/foundation/colors';
import { CurbsideProgressStep } from '#/foundation/constants';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { trackCurbsideInStoreEditPress, trackCurbsideStartTrivia } from '#/state/analytics/pickup';
import { CURBSIDE_CHECK_IN_PICKUP_SCREEN } from '#/state/analytics/vocabulary';
import { CallStoreButton } from '../CallStoreButton';
import { CurbsideProgressBar } from '../CurbsideProgressBar';
import trivia from '../trivia/images/trivia.png';
import { useCheckIn } from '../useCheckIn';

/**
 * CallStoreButton runs this first in each press, before it looks for a number, so the press is
 * recorded even when no number is known.
 */
const callLabel = () =>
  trackCurbsideInStoreEditPress('Call the store', { app_screen_view: CURBSIDE_CHECK_IN_PICKUP_SCREEN });

/** "You’re all set!": the store knows where the car stands. */
export function CheckInPickUpScreen({ navigation }: ScreenProps) {
  // Only parkedLocation is used, so this page needs no details and no loading state. If the order
  // or its spot is missing, the sign is drawn empty.
  const { order } = useCheckIn(navigation);
  // 'Trivia' is a route of the same nested stack as this screen, so it opens inside the check-in.
  const startTrivia = () => {
    trackCurbsideStartTrivia();
    navigation.navigate(to('Trivia'));
  };
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <CurbsideProgressBar step={CurbsideProgressStep.PICKUP} />
      <View style={styles.words}>
        <Text style={textStyles.title} accessibilityRole="header">
          You’re all set!
        </Text>
        <Text style={textStyles.body}>We’ll be right out to your vehicle.</Text>
      </View>
      <View style={styles.words}>
        <Text style={textStyles.caption}>SPOT NUMBER</Text>
        <CheckInSign>
          <Text style={commonStyles.signText}>{order?.parkedLocation ?? ''}</Text>
        </CheckInSign>
      </View>
      <CallStoreButton navigation={navigation} onPress={callLabel} />
      <View style={styles.panel}>
        <Text style={styles.invitation}>{'Let’s play some Ruvo Trivia\nwhile you wait!'}</Text>
        <Image source={trivia} style={styles.picture} resizeMode="contain" aria-hidden />
        <PanelButton style={styles.wide} onPress={startTrivia} testID="start_trivia_bttn">
          Start Trivia
        </PanelButton>
      </View>
    </ScrollView>
  );
}

/**
 * One number for both sides makes a square, and resizeMode "contain" fits the whole picture inside
 * it uncut.
 */
const PICTURE = 120;

/**
 * flexGrow lets the page fill a tall screen, and the panel's marginTop of 'auto' takes the spare
 * height, which pushes the panel to the bottom. On a short screen nothing is spare, so the panel
 * follows 20 below the call link and scrolls with the rest.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: 20, padding: sideMargin },
  words: { alignItems: 'center', gap: 6 },
  panel: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap,
    marginTop: 'auto',
    padding: 20,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  invitation: { ...textStyles.heading, textAlign: 'center' },
  picture: { width: PICTURE, height: PICTURE },
  wide: { alignSelf: 'stretch' },
});
