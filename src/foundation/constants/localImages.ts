import nextStepCurbsideDesc from '../../images/order-next-step/nextStepCurbsideDesc.png';
import nextStepCurbsideImage from '../../images/order-next-step/nextStepCurbsideImage.png';
import nextStepGorvaneDesc from '../../images/order-next-step/nextStepGorvaneDesc.png';
import nextStepGorvaneImage from '../../images/order-next-step/nextStepGorvaneImage.png';
import nextStepInStoreDesc from '../../images/order-next-step/nextStepInStoreDesc.png';
import nextStepInStoreImage from '../../images/order-next-step/nextStepInStoreImage.png';
import nextStepInStoreUnPaidDesc from '../../images/order-next-step/nextStepInStoreUnPaidDesc.png';
import nextStepInstoreUnpaidImage from '../../images/order-next-step/nextStepInstoreUnpaidImage.png';
import nextStepWalkupDesc from '../../images/order-next-step/nextStepWalkupDesc.png';
import nextStepWalkupImage from '../../images/order-next-step/nextStepWalkupImage.png';
import Rewards_Store_Bagel_500 from '../../images/rewards-store/Rewards_Store_Bagel_500.png';
import Rewards_Store_Burger_1000 from '../../images/rewards-store/Rewards_Store_Burger_1000.png';
import Rewards_Store_Burrito_1200 from '../../images/rewards-store/Rewards_Store_Burrito_1200.png';
import Rewards_Store_Donut_350 from '../../images/rewards-store/Rewards_Store_Donut_350.png';
import Rewards_Store_FountainDrink_350 from '../../images/rewards-store/Rewards_Store_FountainDrink_350.png';
import Rewards_Store_Fries_500 from '../../images/rewards-store/Rewards_Store_Fries_500.png';
import Rewards_Store_HotCoffee_350 from '../../images/rewards-store/Rewards_Store_HotCoffee_350.png';
import Rewards_Store_HotDog_500 from '../../images/rewards-store/Rewards_Store_HotDog_500.png';
import Rewards_Store_Pizza_1200 from '../../images/rewards-store/Rewards_Store_Pizza_1200.png';

/** Stand in for `ORDER_NEXT_STEP_IMAGES`. */
export const ORDER_NEXT_STEP_FALLBACK_IMAGES = {
  icon: {
    curbside: nextStepCurbsideImage,
    inStorePickUp: nextStepInStoreImage,
    inStorePickUpUnPaid: nextStepInstoreUnpaidImage,
    gorvane: nextStepGorvaneImage,
    walkUp: nextStepWalkupImage,
  },
  desc: {
    curbside: nextStepCurbsideDesc,
    inStorePickUp: nextStepInStoreDesc,
    inStorePickUpUnPaid: nextStepInStoreUnPaidDesc,
    gorvane: nextStepGorvaneDesc,
    walkUp: nextStepWalkupDesc,
  },
} as const;

/** The best-known offers of the rewards store, for when there is no network to load theirs. */
export const OFFLINE_REWARDS_IMAGES = {
  reward: {
    Rewards_Store_HotCoffee_350,
    Rewards_Store_Donut_350,
    Rewards_Store_FountainDrink_350,
    Rewards_Store_HotDog_500,
    Rewards_Store_Bagel_500,
    Rewards_Store_Fries_500,
    Rewards_Store_Burger_1000,
    Rewards_Store_Pizza_1200,
    Rewards_Store_Burrito_1200,
  },
} as const;
