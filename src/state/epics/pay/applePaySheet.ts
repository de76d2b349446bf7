import { tap } from 'rxjs';
import type { Wallets } from '#/platform/wallets';

export type ApplePaySheet = Pick<Wallets['applePay'], 'SUCCESS' | 'FAILURE' | 'setPaymentStatus'>;

/** The phone's sheet waits for the outcome, and shows it. */
export function tellSheet<Told>({ SUCCESS, FAILURE, setPaymentStatus }: ApplePaySheet, isApplePay: boolean) {
  const tell = (status: number) => isApplePay && setPaymentStatus(status);
  return tap<Told>({ next: () => tell(SUCCESS), error: () => tell(FAILURE) });
}
