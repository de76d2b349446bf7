import { useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { updateAccountPreferencesAction } from '#/state/actions/account/customerAccount';
import { trackDonateYourChangeToggle } from '#/state/analytics/checkout';
import { HOME_ROOT } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

type Change = { isOn: boolean; isClosing: boolean };

/** The customer's word on rounding up every order. The switch answers at once; the card goes only when that is saved. */
export function useDonation() {
  const dispatch = useAppDispatch();
  const { isLoading, error } = useAppSelector(state => state.customer);
  const [saved, setSaved] = useState<Change>({ isOn: false, isClosing: false });
  const [change, setChange] = useState<Change>();

  useChange(isLoading, isStillLoading => {
    if (isStillLoading || !change) return;
    if (!error) setSaved(change);
    setChange(undefined);
  });

  const save = (isOn: boolean, isClosing: boolean) => {
    // One at a time: the next tap waits for what became of this one.
    if (isLoading) return;
    if (!(isOn && isClosing)) trackDonateYourChangeToggle(isOn, HOME_ROOT);
    setChange({ isOn, isClosing });
    dispatch(updateAccountPreferencesAction({ enableDonationRoundup: isOn }, { shouldLoadCustomerHome: isClosing }));
  };
  const { isOn: donationStatus } = change ?? saved;
  return {
    donationStatus,
    isClosed: saved.isClosing,
    updateDonationStatus: (isOn: boolean) => save(isOn, false),
    /** Whoever has said yes doesn't take it back by closing the card; without an answer it is a no. */
    onClose: () => save(donationStatus, true),
  };
}
