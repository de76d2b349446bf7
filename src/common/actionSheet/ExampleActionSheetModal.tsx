import { type Ref, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { closeActionSheetModalAction } from '#/state/actions/app/modal';
import { useAppDispatch } from '#/state/hooks';
import { TextButton } from '../buttons/TextButton';
import { DismissButton } from '../modal/DismissButton';
import type { DialogHandle } from '../modal/dialogLayer';
import { DialogTitle, MainAnswer, OtherAnswer, SHEET_NAME_ID } from '../modal/dialogParts';
import { useOwnBack } from '../modal/useDialogEnd';
import { useDialogHandle } from '../modal/useDialogHandle';
import { VectorAnimation } from '../pictures/VectorAnimation';

const TITLE = 'Free Hot Coffee';
const DESCRIPTION = 'Any size, with any sandwich. Add it to your order, or show it at the register.';
const DISCLAIMER =
  'Valid once, at participating stores, while supplies last. Not valid with other offers, discounts or coupons. ' +
  'No cash value. The reward goes back to your account when the order is cancelled before it was prepared. ' +
  'Flavor shots, cold foam and alternative milk cost extra.';

const nothing = () => {};

/** The edge of the sheet, which makes its outline. */
const CurvedHeader = () => (
  <View style={styles.header}>
    <View style={StyleSheet.absoluteFill}>
      <Svg viewBox="0 0 100 100" preserveAspectRatio="none" width="100%" height="100%">
        <Path d="M0 30 Q50 -30 100 30 V100 H0 Z" fill={colors.red} />
      </Svg>
    </View>
    <VectorAnimation name="hoppingStar" size={72} />
  </View>
);

/** A sample of what a sheet is: it draws its own shape, has its own way out and takes the back button for itself. */
export function ExampleActionSheetModal({ ref }: { ref?: Ref<DialogHandle> }) {
  const dispatch = useAppDispatch();
  const [isExpanded, setIsExpanded] = useState(false);
  const { bottom } = useSafeAreaInsets();
  const onDismiss = () => dispatch(closeActionSheetModalAction());
  useOwnBack(onDismiss);
  useDialogHandle(ref, { onDismiss });
  return (
    <View style={styles.sheet}>
      <CurvedHeader />
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <DialogTitle id={SHEET_NAME_ID}>{TITLE}</DialogTitle>
        <Text style={styles.description}>{DESCRIPTION}</Text>
        <Text style={styles.disclaimer} numberOfLines={isExpanded ? 10 : 2}>
          {DISCLAIMER}
        </Text>
        <TextButton
          containerStyle={styles.more}
          contentStyle={styles.moreText}
          onPress={() => setIsExpanded(!isExpanded)}
        >
          {isExpanded ? 'SEE LESS' : 'SEE MORE'}
        </TextButton>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: 16 + bottom }]}>
        <OtherAnswer onPress={nothing}>Redeem In Store</OtherAnswer>
        <MainAnswer onPress={nothing}>Add to Mobile Order</MainAnswer>
      </View>
      <View style={styles.wayOut}>
        <DismissButton color={colors.white} onPress={onDismiss} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  header: { height: 140, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 12 },
  scroll: { flexGrow: 0, flexShrink: 1, backgroundColor: colors.white },
  content: { alignItems: 'center', paddingHorizontal: 24, paddingTop: 24 },
  description: { ...textStyles.body, marginTop: 8, textAlign: 'center' },
  disclaimer: { ...textStyles.small, marginTop: 16, textAlign: 'center' },
  more: { height: 44, justifyContent: 'center' },
  moreText: { ...textStyles.small, ...font(Weights.SemiBold) },
  footer: { gap, padding: 16, backgroundColor: colors.white },
  wayOut: { position: 'absolute', top: 44, right: 0 },
});
