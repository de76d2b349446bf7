import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { TextButton } from '#/common/buttons/TextButton';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { getFullAppVersion } from '#/foundation/routeHelpers';
import { gap, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { trackExpectedError } from '#/state/analytics/interactions';
import type { Links } from '#/state/reducers/session/sessionState';
import type { MenuActions } from './menuActions';
import { menuPages } from './menuPages';
import { settingAnalytics } from './menuTracks';

type Props = Pick<MenuActions, 'goToUrl' | 'deleteAccountModal' | 'logout'> & { links: Links };

export function MenuFooter({ links, goToUrl, deleteAccountModal, logout }: Props) {
  const openPrivacyPolicy = () => {
    settingAnalytics('privacy_policy');
    goToUrl(menuPages.privacy(links));
  };
  const openTerms = () => {
    settingAnalytics('terms_conditions');
    goToUrl(menuPages.terms(links));
  };
  const signOut = () => {
    settingAnalytics('sign_out');
    trackExpectedError({
      error_name: 'logout-menu-intentional',
      error_code: 'none',
      caught_in: 'Menu/onSignOutPress()',
    });
    logout();
  };

  const texts = [
    { label: 'Privacy Policy', testID: 'privacy_policy_bttn', press: openPrivacyPolicy },
    { label: 'Terms & Conditions', testID: 'terms_and_conditions_bttn', press: openTerms },
    { label: 'Close My Account', testID: 'close_my_account_bttn', press: deleteAccountModal },
  ];

  return (
    <View style={styles.footer}>
      <View style={styles.texts}>
        {texts.map(({ label, testID, press }) => (
          <TextButton
            key={testID}
            containerStyle={styles.link}
            contentStyle={styles.text}
            onPress={() => press()}
            testID={testID}
          >
            {label}
          </TextButton>
        ))}
      </View>
      <Text style={styles.version} testID={getTestID('app-version-text')}>
        {getFullAppVersion()}
      </Text>
      <OutlinedButton onPress={signOut} testID="signOut_btn">
        Sign Out
      </OutlinedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { marginTop: 20 },
  texts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: gap },
  link: { minHeight: touchSize, justifyContent: 'center' },
  text: { ...textStyles.small, ...font(Weights.Medium), textDecorationLine: 'underline' },
  version: { ...textStyles.small, marginBottom: 12, textAlign: 'center' },
});
