import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { useForm } from '#/common/forms/useForm';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useOnce } from '#/common/hooks/useOnce';
import { IconDisc } from '#/common/pictures/IconDisc';
import { REWARD_CARD_LENGTH } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions } from '#/router/types';
import { linkRewardCardAction } from '#/state/actions/pay/rewardCard';
import { linkRegisterRewardCard } from '#/state/analytics/rewardsCard';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const INVALID = `Please enter valid Reward card number. It has ${REWARD_CARD_LENGTH} digits.`;

/** Takes a card from the store into the account. */
export function LinkRewardsCardScreen() {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(state => state.rewardCard.isLoading);
  const customerId = useAppSelector(state => state.customer.customerId);
  const form = useForm({ rewardCardNumber: '' }, ({ rewardCardNumber }) => ({
    rewardCardNumber: rewardCardNumber.length < REWARD_CARD_LENGTH && INVALID,
  }));
  useOnce(() => linkRegisterRewardCard({ action: 'view' }));

  function link() {
    dismissKeyboard();
    form.showAll();
    if (!form.wrong) dispatch(linkRewardCardAction({ ...form.values, customerId }));
  }

  return (
    <FormPage
      main={{ text: 'Submit', onPress: link, testID: 'add_reward_card_btn' }}
      whyOff={form.wrong}
      isLoading={isLoading}
    >
      <View style={styles.head}>
        <IconDisc name="rewards" />
        <Text style={styles.text}>
          Did you grab a Ruvo Rewards card when you were in-store? Add it to your account here.
        </Text>
      </View>
      <FormField
        {...form.field('rewardCardNumber')}
        kind="number"
        label="Rewards Card Number"
        maxLength={REWARD_CARD_LENGTH}
        autoFocus
        onGo={link}
        testID="Reward_id_txt_field"
      />
    </FormPage>
  );
}

LinkRewardsCardScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Update Ruvo Rewards Card</ToolbarTitle>,
  headerLeft: <BackButton />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 16, marginVertical: 16 },
  text: { ...textStyles.body, textAlign: 'center' },
});
