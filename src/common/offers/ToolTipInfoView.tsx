import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { VERIFY_MY_AGE_LINK_TEXT } from '#/foundation/constants';
import { font, Styles } from '#/foundation/fonts';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextButtonWithIcon } from '../buttons/TextButtonWithIcon';
import { Icon } from '../pictures/Icon';

type Props = {
  info: string;
  /** Offers for adults open once the customer's age is verified. */
  isAgeRestrictedLockedItem?: boolean;
  onPressVerifyMyAge?: () => void;
  /** Whether an outside platform verifies it, for an offer in return. */
  toolTipFooterTobaccoLockedText?: boolean;
};

export const OUTSIDE_PLATFORM = '*Successful age verification via third-party platform req’d. No purchase necessary.';
export const VERIFICATION_SERVICE = '*We use a third-party age verification service to verify your age.';

/** What a section is about, in the bubble under its title. A touch anywhere closes it, so its cross is no button. */
export const ToolTipInfoView = ({
  info,
  isAgeRestrictedLockedItem = false,
  onPressVerifyMyAge,
  toolTipFooterTobaccoLockedText = false,
}: Props) => (
  <View style={styles.view}>
    <View style={styles.cross}>
      <Icon name="close" size={16} color={colors.gray} />
    </View>
    <Text style={styles.info}>{info}</Text>
    {isAgeRestrictedLockedItem && (
      <>
        <TextButtonWithIcon
          source="next"
          style={styles.link}
          contentStyle={styles.linkText}
          onPress={onPressVerifyMyAge}
        >
          {VERIFY_MY_AGE_LINK_TEXT}
        </TextButtonWithIcon>
        <Text style={styles.footnote}>{toolTipFooterTobaccoLockedText ? OUTSIDE_PLATFORM : VERIFICATION_SERVICE}</Text>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  view: { padding: 16 },
  cross: { position: 'absolute', top: 10, right: 10 },
  info: { ...textStyles.small, marginRight: 16, color: colors.charcoal },
  link: { height: touchSize },
  linkText: textStyles.heading,
  footnote: { ...textStyles.caption, ...font(undefined, Styles.Italic) },
});
