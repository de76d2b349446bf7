/*
 * Draws the small print about donated change: a sentence on who receives the money, with a link
 * inside it, and a longer form that adds a second paragraph. The longer form draws the short one
 * with its defaults, so the wording about the foundation is kept in one place.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { MenuDefaultLink } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openLink } from '#/platform/links';
import { InlineLink } from '../buttons/InlineLink';

type Props = { linkText?: string; style?: StyleProp<TextStyle> };

/**
 * A rejection from openLink ends here: a tap that opens nothing leaves no unhandled rejection, and
 * the customer gets no message.
 */
const openFoundation = () => openLink(MenuDefaultLink.EXTERNAL_RUVO_FOUNDATION_LINK).catch(() => {});

/** Who gets the change that customers give. */
export const FoundationNote = ({ linkText = 'Learn More', style }: Props) => (
  <Text style={[styles.note, style]}>
    100% of all funds donated go to The Ruvo Foundation to contribute to non-profit organizations supporting hunger
    relief efforts in our communities. <InlineLink onPress={openFoundation}>{linkText}</InlineLink>
  </Text>
);

/** What else follows for whoever always rounds up. */
export const DonationNotes = () => (
  <>
    <FoundationNote />
    <Text style={styles.note}>
      You’ll see your donation with each purchase, receive a report of all donations once a year and can update this
      preference at anytime.
    </Text>
  </>
);

const styles = StyleSheet.create({ note: textStyles.small });
