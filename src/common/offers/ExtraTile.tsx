/*
 * Draws an extra as a pressable tile: words on a gradient at the left, a picture at the right, and
 * up to two strips along the lower edge. ExtraTile puts together the smaller parts, which are
 * exported for use elsewhere as well. Its font sizes come from the length of the words unless the
 * host passes its own. The tile width is worked out once, when the module loads, and ExtrasRow
 * counts on the same number to place its items.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { RewardExtraDisclaimerType, RewardExtrasType } from '#/foundation/constants';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { font, Weights } from '#/foundation/fonts';
import { getDeviceWidth } from '#/foundation/layout';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { CachedImage } from '#/platform/image';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { isInStoreExtrasReward } from '#/state/reducers/rewards/offerRules';
import { GradientView } from '../pictures/GradientView';
import { Icon, type IconName } from '../pictures/Icon';
import { getHeaderAndSubheaderStyles } from './tileRules';

/**
 * Without an icon the text stands alone in the middle; it is cut off after one line, as the strip
 * has a fixed height.
 */
type StripProps = { text: string; color: string; icon?: IconName };

/** Along the lower edge of an extra. */
export const ExtraStrip = ({ text, color, icon }: StripProps) => (
  <View style={[styles.strip, { backgroundColor: color }]}>
    {icon && <Icon name={icon} size={14} />}
    <Text style={styles.stripText} numberOfLines={1}>
      {text}
    </Text>
  </View>
);

export const FuelStrip = () => <ExtraStrip text="Availability varies by location" color={colors.everydayYellow} />;

/**
 * Fills the 40% of the width that the words leave free. A missing or empty address gives a white
 * gift icon instead of a picture.
 */
export const ExtraTilePicture = ({ imageUrl }: Pick<RewardExtra, 'imageUrl'>) => (
  <View style={styles.picture}>
    {imageUrl ? (
      <CachedImage uri={imageUrl} resizeMode="cover" style={styles.image} />
    ) : (
      <Icon name="gift" size={64} color={colors.white} strokeWidth={1.25} />
    )}
  </View>
);

type Props = {
  extra: RewardExtra;
  /**
   * Gets the whole extra back, so one handler can serve a full row of tiles.
   */
  onPress: (extra: RewardExtra) => void;
  /** How large its words are: by default by how many there are. */
  fonts?: Partial<ReturnType<typeof getHeaderAndSubheaderStyles>>;
  /** The words before its last day. */
  endText?: string;
  /**
   * Laid over the tile's own style, so it can override it. A different width would no longer fit
   * the offsets that ExtrasRow works out.
   */
  style?: StyleProp<ViewStyle>;
};

/** A saving or more points for a member. */
export function ExtraTile({ extra, onPress, fonts, endText = 'Valid until', style }: Props) {
  const { header, subheader, endDate, extrasType, backgroundColor } = extra;
  // The host's sizes come last and win key by key: passing just headerFontSize keeps the default
  // subheader size. A key that is present but undefined would still replace the default. The line
  // height follows the result, so a header of 20 gets 22.
  const size = { ...getHeaderAndSubheaderStyles(header, subheader), ...fonts };
  return (
    <Pressable
      style={({ pressed }) => [styles.tile, style, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={() => onPress(extra)}
    >
      <GradientView colors={backgroundColor} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.ground}>
        <View style={styles.texts}>
          <Text style={[styles.header, { fontSize: size.headerFontSize, lineHeight: size.headerFontSize * 1.1 }]}>
            {header}
          </Text>
          <Text style={[styles.subheader, { fontSize: size.subheaderFontSize }]}>{subheader}</Text>
          {endDate && (
            <Text style={styles.end}>{`${endText} ${getBonusOfferUpdatedDateWithFormat(endDate, 'MM/DD/YY')}`}</Text>
          )}
        </View>
        <ExtraTilePicture imageUrl={extra.imageUrl} />
      </GradientView>
      {extra.disclaimerType === RewardExtraDisclaimerType.FUEL && <FuelStrip />}
      {isInStoreExtrasReward(extra.redemptionChannels) && (
        <ExtraStrip
          text="ON REWARDS CARD"
          icon="done"
          color={extrasType === RewardExtrasType.SAVING ? colors.blizzardBlue : colors.goldenBrown}
        />
      )}
    </Pressable>
  );
}

/** On a small phone the next one still shows its edge. */
export const extraTileWidth = Math.min(300, getDeviceWidth() - 2 * sideMargin);

/**
 * Has to come after extraTileWidth, which is read as soon as the styles are created. That width is
 * 300 at most: with side margins of 16, a phone 320 wide would get 288. The ground grows, so in a
 * tile made taller by its host the strips stay at the lower edge, and the hidden overflow cuts
 * them to the round corners.
 */
const styles = StyleSheet.create({
  tile: { width: extraTileWidth, borderRadius: cardRadius, overflow: 'hidden' },
  pressed: { opacity: 0.85 },
  ground: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { width: '60%', gap: 4, paddingLeft: 16, paddingVertical: 12 },
  header: { ...textStyles.title, ...font(Weights.Bold), color: colors.white },
  subheader: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.white },
  end: { ...textStyles.caption, ...font(Weights.Medium), marginTop: 4, color: colors.white },
  picture: { width: '40%', alignItems: 'center', justifyContent: 'center', padding: 8 },
  image: { width: '100%', aspectRatio: 1, borderRadius: cardRadius },
  strip: { height: 22, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  stripText: { ...textStyles.caption, color: colors.heavyMetal },
});
