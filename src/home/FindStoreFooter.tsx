import { StyleSheet, View } from 'react-native';
import { TextButton } from '#/common/buttons/TextButton';
import { openAboutRewards } from '#/common/offers/pageEndLinks';
import { textStyles } from '#/foundation/scale';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';
import { trackFindAStoreLinkTap } from '#/state/analytics/stores';
import { useAppDispatch } from '#/state/hooks';

/** What a guest can look at without an account. */
export function FindStoreFooter({ navigation }: { navigation: Navigation }) {
  const dispatch = useAppDispatch();

  const findStore = () => {
    trackFindAStoreLinkTap();
    dispatch(setFromOrderFlowAction(false));
    navigation.navigate(to('SelectStoreLoggedOut', { slideUp: true }));
  };

  return (
    <View style={styles.row}>
      <TextButton {...link} onPress={() => openAboutRewards(navigation)} testID="about_rewards_bttn">
        ABOUT REWARDS
      </TextButton>
      <TextButton {...link} onPress={findStore} testID="find_a_store_bttn">
        FIND A STORE
      </TextButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-evenly' },
  link: { height: 44 },
  linkContent: { flex: 1, justifyContent: 'center', paddingHorizontal: 12 },
  linkLabel: { ...textStyles.caption, letterSpacing: 0.5 },
});

const link = { style: styles.link, containerStyle: styles.linkContent, contentStyle: styles.linkLabel };
