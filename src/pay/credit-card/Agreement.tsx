/*
 * Draws the sentence of agreement with its links, and beside it the checkbox. The addresses of the
 * pages come from the session in the store, looked up by keys that depend on the phone's system.
 * Whether the customer has agreed is held by the parent: the checkbox shows `isAgreed` and reports
 * a press through `onToggle`. Opening a link changes nothing about the agreement.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { colors } from '#/foundation/colors';
import { getTestID, webPage } from '#/foundation/commonUtils';
import { ExternalLinks } from '#/foundation/constants';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import { phone } from '#/platform/phone';
import type { Navigation } from '#/router/types';
import { useAppSelector } from '#/state/hooks';

/**
 * These are keys into the session's links, not addresses. The table knows `ios` and `android`
 * alone, and `names.terms` is read without a check, so `phone.os` has to be one of the two.
 */
const names = {
  ios: { terms: ExternalLinks.iOSTermsAndConditions, privacy: ExternalLinks.iOSPrivacyPolicy },
  android: { terms: ExternalLinks.androidTermsAndConditions, privacy: ExternalLinks.androidPrivacyPolicy },
}[phone.os];

/**
 * `url` may be undefined, null or empty; in each case the link keeps its place and its text but
 * can't be pressed.
 */
type LinkProps = { text: string; url?: string | null; navigation: Navigation; testID: string };

/** Opens its page in the app, as long as an address is known. */
function PageLink({ text, url, navigation, testID }: LinkProps) {
  // Runs only for a link with an address, because the `Pressable` is disabled without one.
  const open = () => {
    dismissKeyboard();
    navigation.navigate(webPage(url));
  };
  return (
    <Pressable style={styles.link} accessibilityRole="link" disabled={!url} onPress={open} testID={getTestID(testID)}>
      <Text style={styles.linkText}>{text}</Text>
    </Pressable>
  );
}

/**
 * `onToggle` carries no value: the parent turns its own `isAgreed` around and hands it back for
 * the checkbox to change.
 */
type Props = { navigation: Navigation; isAgreed: boolean; onToggle: () => void };

/** What the customer agrees to before a card is kept. */
export function Agreement({ navigation, isAgreed, onToggle }: Props) {
  const links = useAppSelector(state => state.session.links);
  // Unlike the other two links, this one is left out altogether without an address, and the words
  // around it change to fit.
  const storedCredentials = links[ExternalLinks.storedCredentialsLink];
  const terms = (
    <PageLink text="Terms and Conditions" url={links[names.terms]} navigation={navigation} testID="terms_bttn" />
  );
  const privacy = (
    <PageLink text="Privacy Policy" url={links[names.privacy]} navigation={navigation} testID="privacy_policy_bttn" />
  );
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={styles.text}>I agree to the </Text>
          {terms}
          {storedCredentials ? <Text style={styles.text}>,</Text> : null}
        </View>
        <View style={[styles.line, styles.second]}>
          {!storedCredentials && <Text style={styles.text}>and </Text>}
          {privacy}
          {storedCredentials ? (
            <>
              <Text style={styles.text}> and </Text>
              <PageLink
                text="Stored Credentials"
                url={storedCredentials}
                navigation={navigation}
                testID="stored_credentials_bttn"
              />
            </>
          ) : null}
          <Text style={styles.text}>.</Text>
        </View>
      </View>
      <Pressable
        style={styles.box}
        accessibilityRole="checkbox"
        accessibilityLabel="I agree to the terms"
        aria-checked={isAgreed}
        onPress={onToggle}
        testID={getTestID('inApp_credit_card_terms_condition')}
      >
        <CheckIcon isSelected={isAgreed} />
      </Pressable>
    </View>
  );
}

/**
 * `link` and `box` take their least size from `touchSize`, not from the small text or the icon, so
 * that they stay easy to hit. The negative right margin lets the box reach 10 beyond the row's
 * content.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 20,
    paddingVertical: 4,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.separator,
  },
  texts: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  // The touch areas may overlap a little: as a text the two lines belong together.
  second: { marginTop: -18 },
  text: textStyles.small,
  link: { minHeight: touchSize, justifyContent: 'center' },
  linkText: { ...textStyles.small, color: colors.red, textDecorationLine: 'underline' },
  box: { width: touchSize, height: touchSize, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
});
