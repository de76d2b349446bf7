import type { ScreenName } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import type { Position } from '#/foundation/distance';
import { openModalAction } from '#/state/actions/app/modal';
import { addInAppCreditCardAction, encryptInAppCreditCard } from '#/state/actions/pay/creditCard';

/** As the customer typed it. */
type CardForm = { cardNumber: string; expiryMonth: string; expiryYear: string; cvv: string; zip: string };

type Circumstances = {
  /** The gateway's; empty until it has come. */
  publicKey: string;
  phonePlace: Position | null;
  termsAccepted: boolean;
  from?: ScreenName;
};

const cantEncrypt = () =>
  openModalAction('ERROR_MODAL', {
    title: 'Card Not Saved',
    description: 'Your card can’t be saved right now. Nothing was sent. Please try again later.',
    confirmText: 'OK',
  });

/** What saves an in-app card. Without a key that works the card stays on the phone, and the customer hears of it. */
export function provisionCard(form: CardForm, { publicKey, phonePlace, termsAccepted, from }: Circumstances) {
  const number = form.cardNumber.replace(/\s/g, '');
  try {
    return addInAppCreditCardAction(
      {
        userPaymentSourceId: null,
        firstSixDigits: number.slice(0, 6),
        lastFourDigits: number.slice(-4),
        zipCode: form.zip,
        expiration: { month: form.expiryMonth, year: form.expiryYear.slice(2, 4) },
        cvv: form.cvv,
        ecd: encryptInAppCreditCard(number, publicKey),
        termsAccepted,
        lat: phonePlace?.latitude ?? null,
        lng: phonePlace?.longitude ?? null,
      },
      from,
    );
  } catch {
    captureException(new Error('card-encryption-key-unusable'), { extra: { caughtIn: 'provisionCard' } });
    return cantEncrypt();
  }
}
