/*
 * Finds out whether this phone's wallet can pay, and whether it still needs a card. The phone is
 * asked when the store takes wallets and the app is in front; each answer goes into state, from
 * which the flags are worked out. A ref remembers that the customer went to set the wallet up, so
 * the first answer with a card afterwards is told to the caller once.
 */
import { useEffect, useRef, useState } from 'react';
import { useStable } from '#/common/hooks/useStable';
import { PaymentType, RuvoAppState } from '#/foundation/constants';
import { phone } from '#/platform/phone';
import { wallets } from '#/platform/wallets';
import { useAppSelector } from '#/state/hooks';
import { canMakeGooglePayments } from '#/state/services/checkout/mobilePayRequests';

const { applePay } = wallets;

const getWalletType = () => (phone.os === 'ios' ? PaymentType.APPLE_PAY : PaymentType.GOOGLE_PAY);

type Readiness = { canPay: boolean; hasCard: boolean };

async function askPhone(): Promise<Readiness> {
  // One answer serves for both, so `canBeSetUp` is never true here.
  if (phone.os !== 'ios') {
    const isReady = await canMakeGooglePayments();
    return { canPay: isReady, hasCard: isReady };
  }
  const canPay = await applePay.canMakePayment();
  return { canPay, hasCard: canPay && (await applePay.isCardConfigured()) };
}

/**
 * The wallet of this phone, as far as the store takes it. A card is added to it outside the app, so that it is asked again
 * whenever the customer comes back; `onSetUp` tells that this was what they had left for.
 */
export function usePhoneWallet(onSetUp: (wallet: ReturnType<typeof getWalletType>) => void) {
  const isAccepted = useAppSelector(state => state.orderingSummary.isMobilePayEnabled);
  const isActive = useAppSelector(state => state.session.ruvoAppState === RuvoAppState.ACTIVE);
  // Until the first answer the wallet is neither set up nor ready to be.
  const [readiness, setReadiness] = useState<Readiness>();
  const hasLeftToSetUp = useRef(false);
  const [wasSetUpHere, setWasSetUpHere] = useState(false);

  // Has to stay the same function between renders, or the effect below would ask the phone each
  // time.
  const take = useStable((answer: Readiness) => {
    setReadiness(answer);
    // Coming back without a card keeps the mark, so a later return still counts.
    if (!hasLeftToSetUp.current || !answer.hasCard) return;
    hasLeftToSetUp.current = false;
    setWasSetUpHere(true);
    onSetUp(getWalletType());
  });
  useEffect(() => {
    if (!isAccepted || !isActive) return;
    let isGone = false;
    // A phone that fails to answer counts as one without a wallet.
    askPhone().then(
      answer => !isGone && take(answer),
      () => !isGone && take({ canPay: false, hasCard: false }),
    );
    // An answer that comes after the app was left is dropped; the next return asks anew.
    return () => {
      isGone = true;
    };
  }, [isAccepted, isActive, take]);

  const isAvailable = isAccepted && readiness?.canPay === true;
  return {
    paymentType: getWalletType(),
    isAccepted,
    isSetUp: isAvailable && readiness.hasCard,
    canBeSetUp: isAvailable && !readiness.hasCard,
    wasSetUpHere,
    setUp() {
      hasLeftToSetUp.current = true;
      applePay.setupApplePay();
    },
  };
}
