/*
 * Holds the look that cards have in common, with the raised ground and the white body as separate
 * styles for an outer and an inner view.
 */
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { sideMargin } from '#/foundation/scale';
import { phone } from '#/platform/phone';

/**
 * Chosen once, when the module loads. iOS draws its shadow from the shadow properties; every other
 * platform gets elevation, which Android uses instead.
 */
const raised =
  phone.os === 'ios'
    ? {
        shadowColor: colors.tileShadowColor,
        shadowOpacity: 0.1,
        shadowRadius: 4,
        shadowOffset: { width: 0, height: 1 },
      }
    : { elevation: 3 };

/** What all cards share: the raised ground and the white body. */
export const cardStyles = StyleSheet.create({
  container: raised,
  contentContainer: { backgroundColor: colors.white, marginHorizontal: sideMargin, paddingTop: 13, paddingBottom: 15 },
});
