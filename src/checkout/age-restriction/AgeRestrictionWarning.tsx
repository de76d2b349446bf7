import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { IconButton } from '#/common/buttons/IconButton';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { WordLink } from '#/common/buttons/WordLink';
import { useLightClock } from '#/common/headers/RedBand';
import { colors } from '#/foundation/colors';
import { font, Styles, Weights } from '#/foundation/fonts';
import { flex1, footerShadow } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { trackAcceptContinueTap } from '#/state/analytics/app';
import { trackBackToBagTap } from '#/state/analytics/bag';

const STATE_LAWS = [
  {
    state: 'Kansas',
    law: 'Sales of cigarettes and other tobacco products to anyone below the legal minimum age are illegal. Buyers must give verifiable proof of their age. These sales are taxed, and Ruvo pays all taxes that are due.',
  },
  {
    state: 'Missouri',
    law: 'Sales of cigarettes to anyone under 21 are illegal. Buyers must give verifiable proof of their age. These sales are taxed, and Ruvo pays all taxes that are due.',
  },
] as const;

const Header = () => (
  <View style={styles.header}>
    <View style={StyleSheet.absoluteFill}>
      <Svg viewBox="0 0 100 100" preserveAspectRatio="none" width="100%" height="100%">
        <Path d="M0 0 H100 V82 Q50 112 0 82 Z" fill={colors.red} />
      </Svg>
    </View>
    <Text style={styles.title} accessibilityRole="header">
      Get Prepared for 21+ Delivery
    </Text>
  </View>
);

const Point = ({ number, title, children }: { number: string; title: string; children: ReactNode }) => (
  <View style={styles.point}>
    <Text style={styles.number}>{number}</Text>
    <View style={styles.texts}>
      <Text style={textStyles.heading}>{title}</Text>
      {children}
    </View>
  </View>
);

function StateLaws() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <WordLink style={styles.toggle} onPress={() => setIsOpen(!isOpen)}>
        {isOpen ? 'HIDE STATE LAWS' : 'SHOW STATE LAWS'}
      </WordLink>
      {isOpen &&
        STATE_LAWS.map(({ state, law }) => (
          <Text key={state} style={styles.note}>
            <Text style={styles.state}>{state}: </Text>
            {law}
          </Text>
        ))}
    </>
  );
}

/** Stands before the review of a delivery that only an adult may take in. */
export function AgeRestrictionWarningScreen({ navigation }: ScreenProps) {
  const goOn = navigation.getParam<(() => void) | undefined>('onDismiss', undefined);
  useLightClock(navigation);

  function accept() {
    trackAcceptContinueTap();
    navigation.goBack();
    goOn?.();
  }
  function showBag() {
    trackBackToBagTap();
    navigation.navigate(to('OrderBag'));
  }

  return (
    <View style={flex1}>
      <Header />
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={styles.text}>
          Please follow the instructions below to ensure a smooth delivery. By continuing, you agree to:
        </Text>
        <Point number="1." title="Meet your delivery driver in person">
          <Text style={textStyles.body}>
            Please ensure a 21+ adult is home to receive your items, as they can’t be left at the door.
          </Text>
        </Point>
        <Point number="2." title="Bring Your ID with You">
          <Text style={textStyles.body}>
            Drivers will scan your valid driver’s license or state ID to verify your age and will need your signature.
          </Text>
          <Text style={styles.warning}>
            If the recipient is underage, intoxicated, or not available, the order won’t be delivered.
          </Text>
        </Point>
        <Text style={styles.text}>
          By selecting “Accept & Continue”, you confirm your full name, birth date, and address are correct, and give
          consent to the delivery driver to scan your ID.
        </Text>
        <Text style={styles.note}>Sales of tobacco products may be subject to additional state requirements.</Text>
        <StateLaws />
      </ScrollView>
      <SafeAreaView style={styles.footer} edges={{ bottom: 'maximum' }}>
        <PanelButton onPress={accept} testID="aceept_continue_btn">
          Accept & Continue
        </PanelButton>
        <OutlinedButton onPress={showBag} testID="back_to_bag_btn">
          Back to Bag
        </OutlinedButton>
      </SafeAreaView>
      <SafeAreaView style={styles.wayOut} edges={['top']}>
        <IconButton
          source="close"
          color={colors.white}
          pressedColor={colors.whiteTwo}
          accessibilityLabel="Close"
          onPress={() => navigation.goBack()}
          style={styles.close}
          testID="close_button"
        />
      </SafeAreaView>
    </View>
  );
}

AgeRestrictionWarningScreen.navigationOptions = { header: null } satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 16, paddingBottom: 24 },
  header: { minHeight: 190, justifyContent: 'center', paddingTop: 44, paddingBottom: 32, paddingHorizontal: 56 },
  title: { ...textStyles.title, color: colors.white, textAlign: 'center' },
  text: { ...textStyles.body, marginHorizontal: sideMargin },
  point: {
    flexDirection: 'row',
    gap,
    marginHorizontal: sideMargin,
    padding: 16,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  number: { ...textStyles.heading, color: colors.red },
  texts: { flex: 1, gap: 6 },
  warning: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.red },
  note: { ...textStyles.note, marginHorizontal: sideMargin },
  state: { ...textStyles.small, ...font(Weights.Bold, Styles.Italic) },
  toggle: { alignSelf: 'center' },
  footer: { ...footerShadow, gap, paddingVertical: 12, paddingHorizontal: sideMargin, backgroundColor: colors.white },
  wayOut: { position: 'absolute', top: 0, right: 4 },
  close: { width: touchSize, height: touchSize },
});
