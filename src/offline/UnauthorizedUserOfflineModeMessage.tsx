import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BulletInfoItem } from '#/common/cells/BulletInfoItem';
import { PageFace } from '#/common/faces/PageFace';
import { colors } from '#/foundation/colors';
import { OfflineModeTrigger } from '#/foundation/constants';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useAppSelector } from '#/state/hooks';

const benefits = [
  'Earn and Redeem Ruvo Rewards',
  'Mobile Order your Ruvo favorites',
  'Order ahead and play in app with options for store pickup and delivery!',
];

const noInternet = {
  picture: 'offline',
  title: 'Looks like you don’t have an internet connection.',
  text: 'When you’re back online, tap “Try Again” above or restart the app to register and...',
} as const;

const maintenance = {
  picture: 'coffee',
  title: 'We’ll be right back.',
  text: 'The app opens by itself as soon as our work is done. Then you can register and...',
} as const;

type Props = { backgroundColor?: string; style?: StyleProp<ViewStyle> };

/** For somebody who isn't signed in: offline there is nothing to show but what waits online. */
export function UnauthorizedUserOfflineModeMessage({ backgroundColor = colors.concrete, style }: Props) {
  const isMaintenance = useAppSelector(
    state => state.network.offlineModeTrigger === OfflineModeTrigger.APP_MAINTENANCE,
  );
  return (
    <View style={[styles.page, { backgroundColor }, style]}>
      <PageFace {...(isMaintenance ? maintenance : noInternet)} />
      {benefits.map(benefit => (
        <BulletInfoItem key={benefit}>{benefit}</BulletInfoItem>
      ))}
      <Text style={styles.end}>Don’t miss out - register soon!</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: sideMargin, paddingBottom: 32 },
  end: { ...textStyles.body, marginTop: 14 },
});
