import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Icon } from '../../common/Icon';
import { PanelButton } from '../../common/PanelButton';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';

/** Swings down to the button. */
const CurvedArrow = () => (
  <Svg width={53} height={140} viewBox="0 0 53 140" aria-hidden>
    <Path
      d="M12 6 C 52 30 52 92 26 128 M20 112 L 25 130 L 42 122"
      fill="none"
      stroke={colors.red}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

const HeartHint = () => (
  <>
    <View style={styles.line}>
      <Text style={styles.text}>Tap the</Text>
      <Icon name="heart" size={22} color={colors.red} />
      <Text style={styles.text}>next to</Text>
    </View>
    <Text style={styles.text}>{'Stores you frequent\nto save them here.'}</Text>
  </>
);

type Props = { isFromFavorites: boolean; onButtonPress: () => void };

export function EmptyStoresListView({ isFromFavorites, onButtonPress }: Props) {
  const button = isFromFavorites ? 'View All Stores' : 'Start Order';
  return (
    <View style={styles.view}>
      <Text style={styles.title} accessibilityRole="header">
        {`You don't have any\n${isFromFavorites ? 'Favorites' : 'Recents'} – yet!`}
      </Text>
      {isFromFavorites ? (
        <HeartHint />
      ) : (
        <Text style={styles.text}>{'Place your first order in\nthe app and your recent\nStore will appear here.'}</Text>
      )}
      <CurvedArrow />
      <PanelButton style={styles.button} onPress={onButtonPress} testID={button}>
        {button}
      </PanelButton>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', marginTop: 76, paddingBottom: 24 },
  title: {
    ...font(Weights.Bold),
    marginBottom: 12,
    fontSize: 24,
    lineHeight: 30,
    color: colors.heavyMetal,
    textAlign: 'center',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...font(), fontSize: 17, lineHeight: 24, color: colors.charcoal, textAlign: 'center' },
  button: { minWidth: 200, marginTop: 12 },
});
