import type { ImageSourcePropType } from 'react-native';
import { OFFLINE_REWARDS_IMAGES } from '#/foundation/constants/localImages';
import type { OfferId } from '#/state/actions/rewards/rewards';
import imageUnavailable from '../../images/imageUnavailable.png';

const { reward } = OFFLINE_REWARDS_IMAGES;

const pictures: Readonly<Record<string, ImageSourcePropType>> = {
  '5b0c7e1a-93d4-4f6e-8a27-000000005201': reward.Rewards_Store_HotCoffee_350,
  '5b0c7e1a-93d4-4f6e-8a27-000000005202': reward.Rewards_Store_Donut_350,
  '5b0c7e1a-93d4-4f6e-8a27-000000005203': reward.Rewards_Store_FountainDrink_350,
  '5b0c7e1a-93d4-4f6e-8a27-000000005204': reward.Rewards_Store_Bagel_500,
  '5b0c7e1a-93d4-4f6e-8a27-000000005205': reward.Rewards_Store_Fries_500,
  '5b0c7e1a-93d4-4f6e-8a27-000000005206': reward.Rewards_Store_HotDog_500,
  '5b0c7e1a-93d4-4f6e-8a27-000000005207': reward.Rewards_Store_Burger_1000,
  '5b0c7e1a-93d4-4f6e-8a27-000000005208': reward.Rewards_Store_Burrito_1200,
  '5b0c7e1a-93d4-4f6e-8a27-000000005209': reward.Rewards_Store_Pizza_1200,
};

/** The gateway writes these ids in small letters or in capitals, by the age of the offer. */
const byRootOfferId = new Map(
  Object.entries(pictures).flatMap(([id, picture]) => [
    [id, picture],
    [id.toUpperCase(), picture],
  ]),
);

/** What shows an offer of the rewards store while no picture can be loaded. */
export const getOfflineImagePath = (
  rootOfferId?: OfferId | null,
  fallback: ImageSourcePropType = imageUnavailable,
): ImageSourcePropType => byRootOfferId.get(String(rootOfferId)) ?? fallback;
