import { useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { PanelButton } from '#/common/buttons/PanelButton';
import { HeaderControl } from '#/common/headers/HeaderControl';
import { useLightClock } from '#/common/headers/RedBand';
import { Icon } from '#/common/pictures/Icon';
import { LocalImage } from '#/common/pictures/LocalImage';
import { colors } from '#/foundation/colors';
import { SMALLER_DEVICE_WIDTH } from '#/foundation/constants';
import { font, Styles, Weights } from '#/foundation/fonts';
import { footerShadow, getDeviceWidth } from '#/foundation/layout';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { hasNativeDriver } from '#/platform/animation';
import { phone } from '#/platform/phone';
import type { ScreenProps } from '#/router/types';
import { isGorvaneIntroSeenAction } from '#/state/actions/session/session';
import { useAppDispatch } from '#/state/hooks';
import lane from '../../images/gorvane/lane.png';

const getBandHeight = () => {
  if (phone.os === 'ios') return 273;
  return getDeviceWidth() >= SMALLER_DEVICE_WIDTH ? 300 : 315;
};

/** Above the first line, for the phone's clock and camera. */
const BAND_TOP = 50;

/** The lane's name drives in, once. */
function LaneName() {
  const way = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const drive = Animated.timing(way, {
      toValue: 1,
      duration: 1100,
      delay: 250,
      easing: Easing.out(Easing.back(1.2)),
      useNativeDriver: hasNativeDriver,
    });
    drive.start();
    return drive.stop;
  }, [way]);

  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [-getDeviceWidth(), 0] });
  return (
    <Animated.View style={[styles.name, { transform: [{ translateX }] }]}>
      <Icon name="lane" size={54} color={colors.yellow} strokeWidth={3} />
      <Text style={styles.nameText}>Gorvane</Text>
    </Animated.View>
  );
}

const Curve = () => (
  <Svg width="100%" height={25} viewBox="0 0 100 25" preserveAspectRatio="none" style={styles.curve} aria-hidden>
    <Path d="M0 0 H100 Q50 50 0 0 Z" fill={colors.red} />
  </Svg>
);

/** Tells what the drive-through lane is. */
export function GorvaneIntroScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  useLightClock(navigation);
  // Some cameras reach further down.
  const lower = Math.max(0, useSafeAreaInsets().top - BAND_TOP);
  const handleClose = () => {
    dispatch(isGorvaneIntroSeenAction());
    navigation.goBack();
  };
  return (
    <View style={styles.screen}>
      <View style={[styles.band, { height: getBandHeight() + lower, paddingTop: BAND_TOP + lower }]}>
        <Text style={styles.introducing}>INTRODUCING</Text>
        <LaneName />
        <Text style={styles.title} accessibilityRole="header" aria-level={1}>
          A faster, <Text style={styles.easier}>easier</Text> way to Ruvo
        </Text>
      </View>
      <View style={[styles.close, { top: BAND_TOP + 4 + lower }]}>
        <HeaderControl name="Close" onPress={handleClose} testID="close_button">
          <Icon name="close" color={colors.white} />
        </HeaderControl>
      </View>
      <View style={styles.picture}>
        <LocalImage source={lane} style={styles.lane} resizeMode="cover" aria-hidden />
        <Curve />
      </View>
      <SafeAreaView style={styles.footer} edges={{ bottom: 'maximum' }}>
        <PanelButton style={styles.button} onPress={handleClose} testID="got_it_bttn">
          Got It!
        </PanelButton>
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  band: { alignItems: 'center', overflow: 'hidden', backgroundColor: colors.red },
  introducing: { ...textStyles.heading, letterSpacing: 1, color: colors.white },
  name: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 99, marginTop: 14 },
  nameText: { ...font(Weights.Bold, Styles.Italic), fontSize: 58, lineHeight: 70, color: colors.white },
  title: { ...textStyles.title, marginTop: 14, color: colors.white, textAlign: 'center' },
  easier: { ...font(Weights.Bold, Styles.Italic), color: colors.yellow },
  close: { position: 'absolute', right: 10, height: 44 },
  picture: { flex: 1 },
  lane: { width: '100%', height: '100%' },
  curve: { position: 'absolute', top: -1 },
  footer: { ...footerShadow, alignItems: 'center', paddingVertical: 12, backgroundColor: colors.white },
  button: { minWidth: 160 },
});
