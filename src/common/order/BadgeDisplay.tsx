/*
 * Draws a menu badge in one of three forms: a partner's picture, a tag in the top left corner, or
 * a centred pill. The badge's type picks the form, and a missing badge or a type without a form
 * draws nothing. The tag and the pill share the same colours, worked out once before the choice.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { scaledSize } from '#/foundation/layout';
import { cardRadius, pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { type MenuBadge, MenuBadgeType } from '#/state/actions/menu/menuBadge';
import { LocalImage } from '../pictures/LocalImage';

type Props = {
  /**
   * Both `style` and `itemCustomizationBadgeStyle` reach only the corner tag; the pill and the
   * partner's picture keep their fixed look.
   */
  badge?: MenuBadge;
  /** Takes the place of the label's style. */
  style?: StyleProp<TextStyle>;
  itemCustomizationBadgeStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
};

/** What a tile says of its item before anything else. Whether it may be shown now, `getBadge` knows. */
export function BadgeDisplay({ badge, style = styles.tagLabel, itemCustomizationBadgeStyle, backgroundColor }: Props) {
  // This comes before the check for a name because a partner's badge is drawn from its picture
  // alone. Without a picture it shows nothing, even if it has a name.
  if (badge?.type === MenuBadgeType.COBRANDED_BADGE) {
    return badge.imageUrl ? <LocalImage source={{ uri: badge.imageUrl }} style={styles.partner} aria-hidden /> : null;
  }
  if (!badge?.displayName) return null;

  // The caller's colour wins over the badge's own, and red is used when both are null or
  // undefined.
  const ground = { backgroundColor: backgroundColor ?? badge.badgeViewBackgroundColor ?? colors.red };
  const color = badge.badgeDisplayNameColor ?? colors.white;
  switch (badge.type) {
    case MenuBadgeType.PRIMARY_BADGE:
    case MenuBadgeType.DAYPART_BADGE:
      return (
        <View style={[styles.tag, ground, itemCustomizationBadgeStyle]}>
          <Text style={[style, { color }]} numberOfLines={1}>
            {badge.displayName}
          </Text>
        </View>
      );
    case MenuBadgeType.BANNER_BADGE:
      return (
        <View style={[styles.banner, ground]}>
          <Text style={[styles.label, { color }]}>{badge.displayName}</Text>
        </View>
      );
    default:
      return null;
  }
}

const PARTNER = 40;

const styles = StyleSheet.create({
  label: { ...textStyles.caption, textAlign: 'center' },
  // "CUSTOMER FAVORITE" is as wide as a tile of the narrowest phones.
  tagLabel: { ...textStyles.caption, fontSize: Math.min(textStyles.caption.fontSize, scaledSize(13)) },
  tag: {
    position: 'absolute',
    top: 0,
    left: 0,
    maxWidth: '100%',
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderTopLeftRadius: cardRadius,
    borderBottomRightRadius: cardRadius,
  },
  banner: { alignSelf: 'center', paddingVertical: 2, paddingHorizontal: 10, borderRadius: pillRadius },
  partner: { position: 'absolute', top: 25, right: 6, width: PARTNER, height: PARTNER },
});
