import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BulletPointList } from '../common/BulletPointList';
import { OutlinedButton } from '../common/OutlinedButton';
import { PanelButton } from '../common/PanelButton';
import { useBlockedBack } from '../common/useBlockedBack';
import { colors } from '../foundation/colors';
import { openRuvoAppStorePage, safelyRenderCSV } from '../foundation/forcedUpgradeHelpers';
import { footerShadow } from '../foundation/layout';
import { textStyles } from '../foundation/scale';
import { Text } from '../foundation/Text';
import forcedUpgrade from '../images/forcedUpgrade.png';
import { setStatusBar } from '../platform/statusBar';
import type { ScreenProps } from '../router/types';
import { useNavigationEvent } from '../router/useNavigationEvent';
import { openModalAction } from '../state/actions/modal';
import type { AppSupport } from '../state/actions/session';
import { useAppDispatch, useAppSelector } from '../state/hooks';

type Props = ScreenProps & { appSupport?: AppSupport; openWhatsNewModal: () => void };

export const openWhatsNewModalAction = () => openModalAction('WHATS_NEW_MODAL', {}, { hasDismissButton: false });

/** Shown when the installed version is too old. There is no way back from here but a newer one. */
export function ForcedUpgrade({ navigation, appSupport = {}, openWhatsNewModal }: Props) {
  useBlockedBack();
  useNavigationEvent(navigation, 'willFocus', () => setStatusBar({ isHidden: true }));
  useNavigationEvent(navigation, 'didFocus', () => setStatusBar({ isHidden: true }));
  useNavigationEvent(navigation, 'willBlur', () => setStatusBar({ isHidden: false }));

  const { userMobilePromptTitle, userMobilePromptDescription, userMobilePromptBody } = appSupport;
  return (
    <View style={styles.screen}>
      <ScrollView style={styles.fill} contentContainerStyle={styles.content}>
        <View style={styles.sky} />
        <Image source={forcedUpgrade} style={styles.picture} resizeMode="cover" accessibilityIgnoresInvertColors />
        <Text style={styles.title} accessibilityRole="header">
          {userMobilePromptTitle}
        </Text>
        <View style={styles.block}>
          <Text style={styles.text}>{userMobilePromptDescription}</Text>
          <BulletPointList textItems={userMobilePromptBody ? safelyRenderCSV(userMobilePromptBody) : []} />
        </View>
      </ScrollView>
      <SafeAreaView edges={['bottom']} style={styles.footer}>
        {appSupport.userMobileAdditionalInfoBody?.trim() ? (
          <OutlinedButton style={styles.fill} onPress={openWhatsNewModal} testID="upgrade_now">
            Tell Me More
          </OutlinedButton>
        ) : null}
        <PanelButton style={styles.fill} onPress={openRuvoAppStorePage} testID="tell_me_more_upgrade_button">
          Update Now
        </PanelButton>
      </SafeAreaView>
    </View>
  );
}

export function ForcedUpgradeScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const appSupport = useAppSelector(state => state.session.appSupport);
  return (
    <ForcedUpgrade
      navigation={navigation}
      appSupport={appSupport}
      openWhatsNewModal={() => dispatch(openWhatsNewModalAction())}
    />
  );
}
ForcedUpgradeScreen.navigationOptions = { header: null };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  fill: { flex: 1 },
  content: { alignItems: 'center', paddingBottom: 32 },
  // Shown by an iPhone when the content is pulled down.
  sky: { position: 'absolute', bottom: '100%', width: '100%', height: 500, backgroundColor: '#B6E4ED' },
  picture: { width: '100%', height: 'auto', aspectRatio: 75 / 56 },
  title: { ...textStyles.title, marginTop: 28, marginHorizontal: 24, textAlign: 'center' },
  block: { width: '60%', minWidth: 232, marginTop: 16 },
  text: textStyles.body,
  footer: { ...footerShadow, flexDirection: 'row', gap: 12, padding: 16, backgroundColor: colors.white },
});
