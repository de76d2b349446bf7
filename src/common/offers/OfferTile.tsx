import type { ReactNode } from 'react';
import { type ImageSourcePropType, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { font, Weights } from '#/foundation/fonts';
import { getDeviceWidth } from '#/foundation/layout';
import { cardRadius, gap, pillRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useNavigationPress } from '../hooks/debounce';
import { Icon } from '../pictures/Icon';
import { getPlaceholderImage, ImageWithPlaceholder } from '../pictures/ImageWithPlaceholder';
import { getPriceText } from './tileRules';

type BandProps = {
  /** `ready` is the customer's own doing: in the bag, activated, claimed. */
  look?: 'ready' | 'note';
  text: string;
};

/** Says along the lower edge how an offer stands, or where it doesn't count. */
export const OfferBand = ({ look = 'note', text }: BandProps) => (
  <View style={[styles.band, look === 'ready' && styles.ready]}>
    {look === 'ready' && <Icon name="done" size={14} color={colors.heavyMetal} />}
    {text ? (
      <Text style={[styles.bandText, look === 'note' && styles.note]} numberOfLines={2}>
        {text}
      </Text>
    ) : null}
  </View>
);

type PriceProps = { points?: number | null; isGray?: boolean };

/** What the offer costs. It is grey while the customer can't have it. */
const PriceTag = ({ points, isGray }: PriceProps) => (
  <View style={[styles.price, isGray && styles.grayPrice]}>
    <Text style={styles.points}>{getPriceText(points)}</Text>
    <Text style={styles.unit}>PTS</Text>
  </View>
);

type Props = {
  title?: string | null;
  /** As many as there is room for, where the tile has a height of its own. */
  titleLines?: number;
  /** None without a network. */
  imageUrl?: string | null;
  /** Stands in for the picture. */
  placeholder?: ImageSourcePropType;
  /** The date-time text of its last use. */
  end?: string | null;
  price?: PriceProps;
  /** Stands over the lower edge of the picture. */
  badge?: string;
  /** Something has to be proved first. */
  isLocked?: boolean;
  /** `OfferBand`s. */
  bands?: ReactNode;
  onPress: () => void;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** What a customer can have: above all its picture. */
export function OfferTile(props: Props) {
  const { title, titleLines, imageUrl, placeholder, end, price, badge, isLocked, bands } = props;
  const { onPress, isDisabled, style, testID } = props;
  return (
    <Pressable
      style={({ pressed }) => [styles.tile, style, pressed && styles.pressed]}
      accessibilityRole="button"
      accessibilityState={{ disabled: isDisabled }}
      disabled={isDisabled}
      onPress={useNavigationPress(onPress)}
      testID={getTestID(testID)}
    >
      <View style={styles.picture}>
        <ImageWithPlaceholder
          source={{ uri: imageUrl }}
          placeholderSource={getPlaceholderImage(imageUrl, placeholder)}
          customStyle={placeholder ? styles.ownPicture : styles.placeholder}
          imageStyle={styles.image}
        />
      </View>
      <View style={styles.texts}>
        {badge && <Text style={styles.badge}>{badge}</Text>}
        {isLocked && <Icon name="lock" size={16} color={colors.boulder} />}
        {title ? (
          <Text style={[styles.title, isLocked && styles.lockedTitle]} numberOfLines={titleLines}>
            {title}
          </Text>
        ) : null}
        {end ? (
          <Text style={styles.end}>{`Expires ${getBonusOfferUpdatedDateWithFormat(end, 'MM/DD/YY')}`}</Text>
        ) : null}
        {price && <PriceTag {...price} />}
      </View>
      {bands}
    </Pressable>
  );
}

const PICTURE_HEIGHT = 126;
export const TEXT_MARGIN = 10;

/** Two tiles fill a row. */
export const tileWidth = (getDeviceWidth() - 2 * sideMargin - gap) / 2;

const styles = StyleSheet.create({
  tile: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.white },
  pressed: { opacity: 0.8 },
  // Makes room for a long title where the tile has a height of its own.
  picture: { height: PICTURE_HEIGHT, flexShrink: 1, overflow: 'hidden', backgroundColor: colors.whiteRock },
  placeholder: { width: '60%', height: '60%' },
  ownPicture: { width: '100%', height: 'auto', aspectRatio: 1 },
  image: { height: '100%' },
  texts: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 2,
    paddingVertical: 14,
    paddingHorizontal: TEXT_MARGIN,
  },
  badge: {
    ...textStyles.caption,
    marginTop: -26,
    marginBottom: 4,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: pillRadius,
    overflow: 'hidden',
    color: colors.white,
    backgroundColor: colors.red,
  },
  title: { ...textStyles.small, ...font(Weights.Bold), color: colors.heavyMetal, textAlign: 'center' },
  lockedTitle: { color: colors.mediumDarkShadeGray },
  end: { ...textStyles.caption, ...font(Weights.Medium) },
  band: {
    minHeight: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 6,
    backgroundColor: colors.pantone,
  },
  ready: { backgroundColor: colors.lightBlue },
  bandText: { ...textStyles.caption, color: colors.heavyMetal },
  // Two lines of it fit the tiles of a small phone.
  note: { fontSize: 11, lineHeight: 13, textAlign: 'center' },
  price: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: 3,
    marginTop: 4,
    marginBottom: -4,
    paddingVertical: 2,
    paddingHorizontal: 9,
    borderRadius: pillRadius,
    backgroundColor: colors.red,
  },
  grayPrice: { backgroundColor: colors.boulder },
  points: { ...textStyles.small, ...font(Weights.Bold), color: colors.white },
  unit: { ...textStyles.caption, color: colors.white },
});
