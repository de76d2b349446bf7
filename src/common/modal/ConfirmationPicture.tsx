/*
 * Draws one centred picture for a confirmation: a red icon when the given name has an entry in the
 * table below, and the logo otherwise. Of the icons, only the heart is filled.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { Icon, type IconName } from '../pictures/Icon';
import { Logo } from '../pictures/Logo';

const pictures: Readonly<Record<string, IconName>> = {
  IMAGE_FAVORITE: 'heart',
  IMAGE_STORE: 'store',
  IMAGE_FIRST_CREDIT_CARD: 'creditCard',
};

/** The picture that an opener names; the chain's own for any other name. */
export function ConfirmationPicture({ name, style }: { name: string; style?: StyleProp<ImageStyle> }) {
  // IMAGE_STORE gives 'store'; a name without an entry gives undefined, which the type of the
  // table does not show, so the test below has to stay.
  const icon = pictures[name];
  return (
    <View style={[styles.picture, style]}>
      {icon ? (
        <Icon name={icon} size={56} color={colors.red} isFilled={icon === 'heart'} strokeWidth={1.5} />
      ) : (
        <Logo height={40} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center', marginVertical: 12 } });
