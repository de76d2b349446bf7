import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { colors } from '#/foundation/colors';
import { safeGet } from '#/foundation/commonUtils';
import { originOf } from '#/platform/outsideLinks';
import { type PageMessage, WebView } from '#/platform/webView';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { readProvedAgeAction, type UpdateVerificationStatus } from '#/state/actions/account/ageVerification';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { CloseButton } from '../buttons/CloseButton';
import { useBlockedBack } from '../hooks/useBlockedBack';
import { useWebPage } from './useWebPage';

const mapDispatch = {
  loadCustomerHome: () => loadCustomerHomeAction(),
  readProvedAge: readProvedAgeAction,
};

type Props = ScreenProps & typeof mapDispatch;

const tellNobody: UpdateVerificationStatus = () => {};

type PageClosing = { event?: unknown; status?: unknown };

/** The page ends its visit with {"event": "CLOSE", "status": "PASS"} or another status. */
function readClosing(text: string) {
  const message: PageClosing | null = safeGet(() => JSON.parse(text));
  return message?.event === 'CLOSE' ? message : undefined;
}

/** The page of the outside service that checks a customer's age. It ends the visit itself, unless it never comes. */
export function UnconnectedWebViewAgeVerify({ navigation, loadCustomerHome, readProvedAge }: Props) {
  const page = useWebPage(navigation, 'WebViewAgeVerifyScreen');
  useBlockedBack();

  const close = (believed?: PageClosing) => {
    if (navigation.getParam('navigateToRegister', false)) {
      navigation.navigate(to('RegistrationStep3', { registration: true }));
      return;
    }
    loadCustomerHome();
    const tell = navigation.getParam('updateVerificationStatus', tellNobody);
    readProvedAge(believed ? tellNobody : tell);
    if (believed) tell(believed.status);
    navigation.goBack();
  };

  const hear = ({ text, origin }: PageMessage) => {
    const closing = readClosing(text);
    if (!closing) return;
    // A page that the customer went on to may end the visit, but could claim any age.
    close(origin === originOf(page.url) ? closing : undefined);
  };

  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.bar}>
        <CloseButton onPress={() => close()} />
      </View>
      <WebView {...page} allowsInlineMedia onMessage={hear} />
    </SafeAreaView>
  );
}

export const WebViewAgeVerifyScreen = connect(null, mapDispatch)(UnconnectedWebViewAgeVerify);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'flex-end' },
  screen: { flex: 1, backgroundColor: colors.white },
});
