/*
 * Draws one price category of the rewards store as a pressable tile: a picture, the number of
 * offers and a tag with the price. The category's name serves twice, as the key to the picture and
 * as the source of the points on the tag. A press hands the whole category back to the caller,
 * which decides what to open.
 */
import { type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { OfferTag } from '#/common/offers/OfferTag';
import { LocalImage } from '#/common/pictures/LocalImage';
import { colors } from '#/foundation/colors';
import { OFFLINE_REWARDS_IMAGES, RewardsPointsCategory } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { readPointsCategory } from '#/state/reducers/rewards/offerRules';
import type { RewardStoreCategorySummary } from '#/state/reducers/rewards/rewardStore';
import imageUnavailable from '../../images/imageUnavailable.png';

const { reward } = OFFLINE_REWARDS_IMAGES;
/**
 * These values are the keys of the map below, and categoryName is looked up in it just as it
 * comes. A category with any other name gets imageUnavailable, so a new price needs an entry here
 * to have its own picture.
 */
const { CATEGORY_350, CATEGORY_500, CATEGORY_1000, CATEGORY_1200 } = RewardsPointsCategory;

/** What each price is known for. */
const pictures = new Map<string, ImageSourcePropType>([
  [CATEGORY_350, reward.Rewards_Store_HotCoffee_350],
  [CATEGORY_500, reward.Rewards_Store_HotDog_500],
  [CATEGORY_1000, reward.Rewards_Store_Burger_1000],
  [CATEGORY_1200, reward.Rewards_Store_Pizza_1200],
]);

type Props = { category: RewardStoreCategorySummary; onPress: (category: RewardStoreCategorySummary) => void };

/** A price, and how much it buys. */
export function RewardScreenCategoryTile({ category, onPress }: Props) {
  // A falsy rewardAvailability only locks the tag; the tile can still be pressed. A count of 1
  // reads "1 item", while 0 and 2 read "0 items" and "2 items".
  const { categoryName, rewardAvailability, numberOfOffers } = category;
  return (
    <Pressable
      style={({ pressed }) => pressed && styles.pressed}
      accessibilityRole="button"
      onPress={() => onPress(category)}
    >
      <View style={styles.card}>
        <LocalImage source={pictures.get(categoryName) ?? imageUnavailable} resizeMode="cover" style={styles.picture} />
        <Text style={styles.items}>{`${numberOfOffers} ${numberOfOffers === 1 ? 'item' : 'items'}`}</Text>
      </View>
      <View style={styles.price}>
        <OfferTag
          offer={{ isBonusOffer: false, points: readPointsCategory(categoryName) }}
          state={rewardAvailability ? undefined : 'locked'}
        />
      </View>
    </Pressable>
  );
}

/**
 * The tag rises 12 above the tile, and the card clips its content, so the tag has to stay the
 * card's sibling and not its child. Whoever lays out the tiles needs to leave that much room above
 * them.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  card: {
    width: 168,
    alignItems: 'center',
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  picture: { width: '100%', height: 120 },
  items: { ...textStyles.small, ...font(Weights.SemiBold), paddingVertical: 8 },
  price: { position: 'absolute', top: -12, alignSelf: 'center' },
});
