import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { useChange } from '#/common/hooks/useChange';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { getCustomerAccountAction } from '#/state/actions/account/customerAccount';
import { unseen } from '#/state/actions/app/common';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { AdultsOnly } from './AdultsOnly';
import { ChosenStore } from './ChosenStore';

/** The offers that others don't see, at a store that takes part. */
export function TobaccoRewardsStoreScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  useChange(isRewardsAvailable, isAvailable => !isAvailable && navigation.goBack());
  // The age may have been proved elsewhere.
  useEffect(() => void dispatch(unseen(getCustomerAccountAction())), [dispatch]);
  return (
    <View style={styles.screen}>
      <View style={styles.head}>
        <Text style={styles.title} accessibilityRole="header">
          {'Age Restricted\nExtras & Bonus Offers'}
        </Text>
      </View>
      <AdultsOnly>
        <ChosenStore navigation={navigation} />
      </AdultsOnly>
    </View>
  );
}

TobaccoRewardsStoreScreen.navigationOptions = {
  title: 'RUVO REWARDS',
  headerLeft: <BackButton />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: { paddingTop: 12, backgroundColor: colors.white },
  title: { ...textStyles.title, textAlign: 'center' },
});
