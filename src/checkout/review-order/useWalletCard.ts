import { useEffect, useState } from 'react';
import { phone } from '#/platform/phone';
import { wallets } from '#/platform/wallets';
import { canMakeGooglePayments } from '#/state/services/checkout/mobilePayRequests';

/** Whether the phone's wallet holds a card that can pay. */
export function useWalletCard() {
  const [isCardConfigured, setIsCardConfigured] = useState(false);
  useEffect(() => {
    const ask = phone.os === 'ios' ? wallets.applePay.isCardConfigured : () => canMakeGooglePayments();
    ask().then(setIsCardConfigured, () => setIsCardConfigured(false));
  }, []);
  return isCardConfigured;
}
