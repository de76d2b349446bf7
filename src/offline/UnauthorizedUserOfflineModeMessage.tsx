import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BulletInfoItem } from '../common/BulletInfoItem';
import { Icon } from '../common/Icon';
import { colors } from '../foundation/colors';
import { font, Weights } from '../foundation/fonts';
import { pillRadius, textStyles } from '../foundation/scale';
import { Text } from '../foundation/Text';

const benefits = [
  'Earn and Redeem Ruvo Rewards',
  'Mobile Order your Ruvo favorites',
  'Order ahead and play in app with options for store pickup and delivery!',
];

type Props = { backgroundColor?: string; style?: StyleProp<ViewStyle> };

/** For somebody who isn't signed in: offline there is nothing to show but what waits online. */
export const UnauthorizedUserOfflineModeMessage = ({ backgroundColor = colors.concrete, style }: Props) => (
  <View style={[styles.page, { backgroundColor }, style]}>
    <Text style={styles.title} accessibilityRole="header">
      Looks like you don’t have an internet connection.
    </Text>
    <View style={styles.picture}>
      <Icon name="offline" size={104} color={colors.red} strokeWidth={1.5} />
    </View>
    <Text style={styles.lead}>
      When you’re back online, tap “Try Again” above or restart the app to register and...
    </Text>
    {benefits.map(benefit => (
      <BulletInfoItem key={benefit}>{benefit}</BulletInfoItem>
    ))}
    <Text style={styles.end}>Don’t miss out - register soon!</Text>
  </View>
);

const PICTURE = 211;

const styles = StyleSheet.create({
  page: { paddingHorizontal: 28, paddingVertical: 32 },
  title: { ...textStyles.title, textAlign: 'center' },
  picture: {
    width: PICTURE,
    height: PICTURE,
    marginVertical: 24,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pillRadius,
    backgroundColor: colors.white,
  },
  lead: { ...textStyles.body, ...font(Weights.SemiBold), marginBottom: 14 },
  end: { ...textStyles.body, marginTop: 14 },
});
