/*
 * Draws the end of a page: two links, then the small print under them. The links are left out
 * while `useIsOnline` is false, but the disclaimer stays. Where they lead is up to the page, which
 * hands in both handlers.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useIsOnline } from '#/state/hooks';
import { WordLink } from '../buttons/WordLink';

type Props = {
  disclaimerMessage: ReactNode;
  onPressRewardsTransactions: () => void;
  onPressAboutReward: () => void;
  footerContainerStyle?: StyleProp<ViewStyle>;
};

/** Ends a page of offers: the small print, and while the network can answer, where the points went and how it all works. */
export const RewardFooterDisclaimer = (props: Props) => (
  <View style={[styles.footer, props.footerContainerStyle]}>
    {useIsOnline() && (
      <View style={styles.links}>
        <WordLink onPress={props.onPressRewardsTransactions}>REWARDS TRANSACTIONS</WordLink>
        <WordLink onPress={props.onPressAboutReward}>ABOUT REWARDS</WordLink>
      </View>
    )}
    <Text style={styles.disclaimer}>{props.disclaimerMessage}</Text>
  </View>
);

/**
 * The links wrap onto a second line where a narrow screen can't hold both, and `columnGap` parts
 * them only while they share one.
 */
const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: 8, paddingVertical: 20 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: gap },
  disclaimer: { ...textStyles.note, width: 290, textAlign: 'center' },
});
