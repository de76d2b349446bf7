import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { BulletPointList } from '#/common/cells/BulletPointList';
import { PageFooter } from '#/common/faces/PageFooter';
import { useNoWayBack } from '#/common/hooks/useNoWayBack';
import { colors } from '#/foundation/colors';
import { openRuvoAppStorePage, safelyRenderCSV } from '#/foundation/forcedUpgradeHelpers';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { setStatusBar } from '#/platform/statusBar';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { openModalAction } from '#/state/actions/app/modal';
import type { AppSupport } from '#/state/actions/session/session';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import forcedUpgrade from '../images/forcedUpgrade.png';

type Props = ScreenProps & { appSupport?: AppSupport; openWhatsNewModal: () => void };

export const openWhatsNewModalAction = () => openModalAction('WHATS_NEW_MODAL', {}, { hasDismissButton: false });

/** Shown when the installed version is too old. There is no way back from here but a newer one. */
export function ForcedUpgrade({ navigation, appSupport = {}, openWhatsNewModal }: Props) {
  useNoWayBack(navigation);
  useNavigationEvent(navigation, 'willFocus', () => setStatusBar({ isHidden: true }));
  useNavigationEvent(navigation, 'didFocus', () => setStatusBar({ isHidden: true }));
  useNavigationEvent(navigation, 'willBlur', () => setStatusBar({ isHidden: false }));

  const { userMobilePromptTitle, userMobilePromptDescription, userMobilePromptBody } = appSupport;
  const hasNews = !!appSupport.userMobileAdditionalInfoBody?.trim();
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
      <PageFooter
        main={{ text: 'Update Now', onPress: openRuvoAppStorePage, testID: 'tell_me_more_upgrade_button' }}
        other={hasNews ? { text: 'Tell Me More', onPress: openWhatsNewModal, testID: 'upgrade_now' } : undefined}
      />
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
  sky: { position: 'absolute', top: -500, width: '100%', height: 500, backgroundColor: '#B6E4ED' },
  picture: { width: '100%', height: 'auto', aspectRatio: 75 / 56 },
  title: { ...textStyles.title, marginTop: 28, marginHorizontal: sideMargin, textAlign: 'center' },
  block: { width: '60%', minWidth: 232, marginTop: 16 },
  text: textStyles.body,
});
