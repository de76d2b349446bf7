/*
 * Draws the consent sentence of the registration form and, below it, a link to every legal page in
 * its table. A page's address comes from the session's links in the store, or from a constant
 * while there is none. A tap hands that address to the navigation of the screen that shows the
 * notes, so nothing is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { colors } from '#/foundation/colors';
import { webPage } from '#/foundation/commonUtils';
import { ExternalLinks, MenuDefaultLink } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { phone } from '#/platform/phone';
import type { Navigation } from '#/router/types';
import { useAppSelector } from '#/state/hooks';

/**
 * Read once when the module loads, because the platform can't change while the app runs. The table
 * below is built from it at the same moment.
 */
const isIPhone = phone.os === 'ios';

/** What the back end calls each page, and where it is as long as the back end doesn't say. */
const pages = [
  {
    title: 'Privacy Policy',
    link: isIPhone ? ExternalLinks.iOSPrivacyPolicy : ExternalLinks.androidPrivacyPolicy,
    fallback: MenuDefaultLink.EXTERNAL_PRIPOL_PAGELINK,
    testID: 'registration_steps2_privacy_policy_bttn',
  },
  {
    title: 'Notice of Financial Incentive',
    link: isIPhone ? ExternalLinks.externalNoFinIncIosPageLink : ExternalLinks.externalNoFinIncAndroidPageLink,
    fallback: MenuDefaultLink.EXTERNAL_PRIPOL_FINANCE_IOS_PAGELINK,
    testID: 'registration_steps2_terms_bttn',
  },
  {
    title: 'Rewards Program Terms and Conditions',
    link: isIPhone ? ExternalLinks.externalRewardPrgTnCIosPageLink : ExternalLinks.externalRewardPrgTnCAndroidPageLink,
    fallback: MenuDefaultLink.EXTERNAL_REWARD_PRG_TNC_IOS_PAGELINK,
    testID: 'registration_steps2_terms_bttn',
  },
  {
    title: 'Mobile App Terms and Conditions',
    link: isIPhone ? ExternalLinks.iOSTermsAndConditions : ExternalLinks.androidTermsAndConditions,
    fallback: isIPhone ? MenuDefaultLink.EXTERNAL_TC_IOS_PAGELINK : MenuDefaultLink.EXTERNAL_TC_ANDROID_PAGELINK,
    testID: 'registration_steps2_mobile_app_terms_bttn',
  },
];

/** What a customer agrees to by going on. */
export function LegalNotes({ navigation }: { navigation: Navigation }) {
  // Read through the store's hook, so an address that arrives while the form is open takes the
  // place of the fallback at the next render.
  const links = useAppSelector(state => state.session.links);
  return (
    <View style={styles.box}>
      <Text style={textStyles.small}>
        By tapping ‘Next,’ you acknowledge that you have read Ruvo’s Privacy Policy and Notice of Financial Incentive
        and agree to Ruvo’s Rewards Program Terms and Conditions.
      </Text>
      {pages.map(({ title, link, fallback, testID }) => {
        // With `||` an empty address falls back just as an absent one does; `??` would let the
        // empty one through.
        const url = links[link] || fallback;
        const open = () => navigation.navigate(webPage(url, { shouldShowBackButton: true }));
        // The title is the key because it differs for each page, while a test ID may be shared.
        return (
          <WordLink key={title} style={styles.link} color={colors.red} onPress={open} testID={testID}>
            {title}
          </WordLink>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ box: { marginTop: 28 }, link: { alignSelf: 'flex-start' } });
