/*
 * An availability check drives this button. Its answer goes into local state, and only a positive
 * one draws the badge and asks the store for the pass. The store's flag then picks both the words
 * and what a press does, so the two can't disagree.
 */
import { useCallback, useEffect, useState } from 'react';
import { useNavigationPress } from '#/common/hooks/debounce';
import { useReturn } from '#/common/hooks/useReturn';
import { GOOGLE_WALLET_APP_URL } from '#/foundation/config';
import { openLink } from '#/platform/links';
import { phone } from '#/platform/phone';
import { wallets } from '#/platform/wallets';
import { generateGoogleWalletPassAction, getGoogleWalletPassAction } from '#/state/actions/pay/rewardCard';
import { trackWhenUserTapOnAddToGoogleWallet, trackWhenUserTapOnViewInGoogleWallet } from '#/state/analytics/payment';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { WalletBadge } from './WalletBadge';

/** Puts the rewards card into the wallet of an Android phone, or shows it there. Other phones draw nothing. */
export function GoogleWalletButton({ isOnDisplay }: { isOnDisplay: boolean }) {
  const dispatch = useAppDispatch();
  const isInWallet = useAppSelector(state => state.googleWalletPass.isRewardCardGooglePassActive);
  const [hasWallet, setHasWallet] = useState(false);

  const checkWallet = useCallback(async () => {
    if (phone.os !== 'android') return;
    const isAvailable = await wallets.googleWallet.getPayApiAvailabilityStatus();
    setHasWallet(isAvailable);
    // Asked for only once the wallet has answered, so a phone without one leaves the store's flag
    // as it was.
    if (isAvailable) dispatch(getGoogleWalletPassAction());
  }, [dispatch]);
  useEffect(() => {
    // When the availability can't be read, hasWallet keeps its value: false at first, so nothing
    // is drawn, or the last answer on a later check.
    checkWallet().catch(() => {});
  }, [checkWallet]);
  // The customer may have been in the wallet meanwhile.
  useReturn(() => {
    if (isOnDisplay) checkWallet().catch(() => {});
  });

  const press = useNavigationPress(() => {
    // Leaves early, so a pass that is already there isn't generated again.
    if (isInWallet) {
      trackWhenUserTapOnViewInGoogleWallet();
      openLink(GOOGLE_WALLET_APP_URL).catch(() => {});
      return;
    }
    trackWhenUserTapOnAddToGoogleWallet();
    dispatch(generateGoogleWalletPassAction());
  });
  if (!hasWallet) return null;
  const text = isInWallet ? 'View in Google Wallet' : 'Add to Google Wallet';
  return <WalletBadge text={text} onPress={press} testID="google_wallet_bttn" />;
}
