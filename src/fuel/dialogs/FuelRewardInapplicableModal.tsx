/*
 * Lets the customer go on to the pump without the claimed fuel reward. The single button looks the
 * claimed offer up among the loaded fuel rewards, closes the dialog and dispatches its removal.
 * The dialog also dismisses itself when the chosen store is no longer kept.
 */
import { ButtonPair } from '#/common/modal/ButtonPair';
import { DialogBody, DialogText, DialogTitle } from '#/common/modal/dialogParts';
import { useOwnBack } from '#/common/modal/useDialogEnd';
import { getClaimedFuelOffer } from '#/foundation/orderingHelpers';
import { removeInapplicableClaimedFuelOfferAction } from '#/state/actions/rewards/fuelOffer';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useStoreQuestion } from './useStoreQuestion';

/** Where the law forbids rewards on fuel, the claimed one has to go before the pump is paid. */
export function FuelRewardInapplicableModal() {
  const dispatch = useAppDispatch();
  const rewards = useAppSelector(state => state.fuel.fuelRewards);
  const { close } = useStoreQuestion();
  useOwnBack(close);
  const goOn = () => {
    // Looked up at the press, in bonus offers and reward store offers alike; both are undefined
    // while no rewards are loaded.
    const offer = getClaimedFuelOffer(rewards?.bonusOffers, rewards?.rewardStoreOffers);
    close();
    dispatch(removeInapplicableClaimedFuelOfferAction(offer));
  };
  return (
    <>
      <DialogBody>
        <DialogTitle>Ineligible Reward</DialogTitle>
        <DialogText>Rewards cannot be redeemed on fuel transactions in NJ or where prohibited by state law.</DialogText>
      </DialogBody>
      <ButtonPair main={{ text: 'Continue without Reward', onPress: goOn }} />
    </>
  );
}
