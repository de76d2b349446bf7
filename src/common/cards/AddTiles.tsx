// The ways to one more card or wallet, wherever the customer's own are listed.

import { colors } from '#/foundation/colors';
import { PaymentTypeText } from '#/foundation/constants';
import { Icon } from '../pictures/Icon';
import { GiftCardPicture } from './GiftCardPicture';
import { GiftCardTile } from './GiftCardTile';
import { WalletPicture } from './PayWayRow';

/**
 * Where a press leads is left to the caller; `testID` falls back to a name of each tile's own.
 */
type Props = { onPress: () => void; testID?: string };

export const AddGiftCardTile = ({ onPress, testID = 'add_gift_card_bttn' }: Props) => (
  <GiftCardTile
    picture={<GiftCardPicture />}
    title="Add a Gift Card"
    subtitle="Keep all your cards in one spot"
    onPress={onPress}
    testID={testID}
  />
);

/**
 * A credit card borrows the gift card's tile, so a change to `GiftCardTile` shows here too.
 */
export const AddCreditCardTile = ({ onPress, testID = 'add_credit_card_bttn' }: Props) => (
  <GiftCardTile
    picture={<Icon name="creditCard" color={colors.heavyMetal} />}
    title="Add a Credit Card"
    onPress={onPress}
    testID={testID}
  />
);

/**
 * Asks nothing about the phone, so whoever draws it decides where it belongs.
 */
export const SetUpApplePayTile = ({ onPress, testID = 'set_up_apple_pay_bttn' }: Props) => (
  <GiftCardTile picture={<WalletPicture />} title={PaymentTypeText.SETUP_APPLE_PAY} onPress={onPress} testID={testID} />
);
