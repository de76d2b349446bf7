import { useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { updateAccountPreferencesAction } from '#/state/actions/account/customerAccount';
import { unseen } from '#/state/actions/app/common';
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
  /** The last word that came while an earlier one was being saved. */
  const [next, setNext] = useState<Change>();

  const save = ({ isOn, isClosing }: Change) => {
    setChange({ isOn, isClosing });
    const update = updateAccountPreferencesAction(
      { enableDonationRoundup: isOn },
      { shouldLoadCustomerHome: isClosing },
    );
    // The overlay would keep a second tap from the switch.
    dispatch(isClosing ? update : unseen(update));
  };
  useChange(isLoading, isStillLoading => {
    if (isStillLoading) return;
    const hasFailed = change !== undefined && error !== null;
    if (change && !hasFailed) setSaved(change);
    setChange(undefined);
    setNext(undefined);
    if (next && !hasFailed) save(next);
  });

  const choose = (chosen: Change) => {
    if (!(chosen.isOn && chosen.isClosing)) trackDonateYourChangeToggle(chosen.isOn, HOME_ROOT);
    if (isLoading) setNext(chosen);
    else save(chosen);
  };
  const { isOn: donationStatus } = next ?? change ?? saved;
  return {
    donationStatus,
    isClosed: saved.isClosing,
    updateDonationStatus: (isOn: boolean) => choose({ isOn, isClosing: false }),
    /** Whoever has said yes doesn't take it back by closing the card; without an answer it is a no. */
    onClose: () => choose({ isOn: donationStatus, isClosing: true }),
  };
}
