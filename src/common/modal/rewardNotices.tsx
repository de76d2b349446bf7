// Small notices about rewards, each a title, a text and its ways out.
import { type Ref, useEffect } from 'react';
import { Animated, ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { resetTabBarAndNavigateToTabScreen } from '../../foundation/commonUtils';
import { TabRouteName } from '../../foundation/constants';
import { font } from '../../foundation/fonts';
import { navigateAction } from '../../navigation/engine/actions';
import {
  trackWhenUserTapAgeVerificationModal,
  trackWhenUserViewAgeVerificationModal,
} from '../../state/analytics/ageVerification';
import { useAppDispatch } from '../../state/hooks';
import { Icon } from '../Icon';
import { useBlockedBack } from '../useBlockedBack';
import { useLoop, VectorAnimation } from '../VectorAnimation';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';
import { useDialogHandle } from './useDialogHandle';

type Handled = { ref?: Ref<DialogHandle> };

/** Nothing in the bag earns the reward. */
export function RewardInapplicableModal({ ref, dismissAction }: Handled & { dismissAction?: () => void }) {
  const dispatch = useAppDispatch();
  const { close, dismiss } = useDialogEnd();
  useOwnBack(close);
  useDialogHandle(ref, {
    onClose: dismissAction,
    onDismiss: () => dispatch(navigateAction({ routeName: 'OrderBag', key: 'OrderBag', params: { instant: true } })),
  });
  return (
    <DialogBody>
      <DialogTitle>Reward Not Applied</DialogTitle>
      <DialogText>Make sure you add a qualifying item to your bag.</DialogText>
      <ButtonPair
        main={{ text: 'Back to Bag', onPress: dismiss }}
        other={{ text: 'Checkout without Reward', onPress: close }}
      />
    </DialogBody>
  );
}

type Warning = Handled & { continueAction: () => void; payNowAction: () => void };

/** Rewards only count when the order is paid in the app. */
export function CheckoutRewardRedemptionWarningModal({ ref, continueAction, payNowAction }: Warning) {
  const { close, dismiss } = useDialogEnd();
  useDialogHandle(ref, { onClose: continueAction, onDismiss: payNowAction });
  return (
    <DialogBody>
      <DialogTitle>Are you sure you want to pay in store?</DialogTitle>
      <DialogText>Discounts and applied rewards will be removed. Remember to scan rewards at the register.</DialogText>
      <DialogText>
        Don't worry - points will be returned to your account and eligible discounts applied at the register.
      </DialogText>
      <ButtonPair isRow main={{ text: 'Continue', onPress: close }} other={{ text: 'Pay Now', onPress: dismiss }} />
    </DialogBody>
  );
}

type Offline = Handled & {
  content?: string;
  extraContent?: string | null;
  style?: StyleProp<TextStyle>;
  dismissAction?: () => void;
};

export function RewardsOfflineDisclaimerModal({ ref, content, extraContent, style, dismissAction }: Offline) {
  const { close } = useDialogEnd();
  useDialogHandle(ref, { onClose: dismissAction });
  return (
    <DialogBody>
      <DialogTitle style={style}>{content}</DialogTitle>
      {extraContent ? <DialogTitle style={styles.second}>{extraContent}</DialogTitle> : null}
      <ButtonPair main={{ text: 'OK', onPress: close }} />
    </DialogBody>
  );
}

const DOTS = [0, 1, 2];

/** Three dots that come one after the other. */
function Ellipsis() {
  const progress = useLoop(DOTS.length * 2 * 300);
  return (
    <View style={styles.dots} aria-hidden>
      {DOTS.map(dot => {
        const start = dot / 6;
        const range = [start, start + 1 / 6, 1 - start - 1 / 6, 1 - start];
        const opacity = progress.interpolate({ inputRange: range, outputRange: [0, 1, 1, 0], extrapolate: 'clamp' });
        return <Animated.View key={dot} style={[styles.dot, { opacity }]} />;
      })}
    </View>
  );
}

/** Stays until the reward is in the bag or has failed to get there. */
export function RewardsLoadingModal({ content }: { content?: string }) {
  useBlockedBack();
  return (
    <DialogBody style={styles.loading}>
      <VectorAnimation name="loading" size={80} />
      <View style={styles.row}>
        <DialogText style={styles.flat}>{content}</DialogText>
        <Ellipsis />
      </View>
    </DialogBody>
  );
}

export function AgeVerifiedModal({ ref }: Handled) {
  const dispatch = useAppDispatch();
  const { close, dismiss } = useDialogEnd();
  useOwnBack(close);
  useEffect(() => trackWhenUserViewAgeVerificationModal(), []);
  useDialogHandle(ref, {
    onDismiss: () => dispatch(resetTabBarAndNavigateToTabScreen(TabRouteName.REWARD, { instant: true })),
  });
  const press = (buttonName: string, end: () => void) => () => {
    trackWhenUserTapAgeVerificationModal({ buttonName });
    end();
  };
  return (
    <DialogBody>
      <Icon name="age" size={62} color={colors.Mantis} strokeWidth={1.5} />
      <DialogTitle style={styles.second}>You’re Age Verified!</DialogTitle>
      <DialogText>Want to check out Tobacco Bonus Offers?</DialogText>
      <ButtonPair
        main={{ text: 'Go to Rewards', onPress: press('Go to Rewards', dismiss) }}
        other={{ text: 'Dismiss', onPress: press('Dismiss', close) }}
      />
    </DialogBody>
  );
}

export function OfferDisclaimerModal({ disclaimer }: { disclaimer?: string }) {
  const { dismiss } = useDialogEnd();
  useOwnBack(dismiss);
  return (
    <DialogBody style={styles.disclaimer}>
      <ScrollView style={styles.scroll} showsVerticalScrollIndicator={false}>
        <DialogText style={styles.smallPrint}>{disclaimer}</DialogText>
      </ScrollView>
      <ButtonPair main={{ text: 'OK', onPress: dismiss }} />
    </DialogBody>
  );
}

const styles = StyleSheet.create({
  second: { marginTop: 12 },
  flat: { marginTop: 0 },
  loading: { gap: 16, paddingBottom: 28 },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  dots: { flexDirection: 'row', gap: 3, marginLeft: 4, marginBottom: 6 },
  dot: { width: 3, height: 3, borderRadius: 1.5, backgroundColor: colors.charcoal },
  disclaimer: { maxHeight: 500 },
  scroll: { alignSelf: 'stretch', maxHeight: 400 },
  smallPrint: { ...font(), marginTop: 0, fontSize: 13, lineHeight: 18, color: colors.gray },
});
