import { StyleSheet } from 'react-native';
import { useClock } from '#/common/hooks/useClock';
import { getGreetingMessage } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useAppSelector } from '#/state/hooks';

/** Greets by the time of day. */
export function CustomerGreetingTile() {
  const firstName = useAppSelector(state => state.home.firstName);
  useClock();
  return (
    <Text style={styles.greeting} numberOfLines={2} accessibilityRole="header">
      {getGreetingMessage(firstName)}
    </Text>
  );
}

const styles = StyleSheet.create({
  greeting: { ...textStyles.body, ...font(Weights.SemiBold), marginHorizontal: sideMargin, textAlign: 'center' },
});
