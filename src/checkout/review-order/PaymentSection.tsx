/*
 * Shows how an order is paid for in the app: a picture for the kind of payment, a text, some notes
 * and, if wanted, a checkbox that makes it the default. The section keeps no state; what is chosen
 * and what a press does come in as props. Two early returns come first, one for payments that get
 * no section and one for a recent order without a total.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CardBrand } from '#/common/cards/CardBrand';
import { GiftCardPicture } from '#/common/cards/GiftCardPicture';
import { EditLink, nextSection, Section } from '#/common/order/Section';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { Icon } from '#/common/pictures/Icon';
import { PaymentType, ReviewType } from '#/foundation/constants';
import { gap, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { type findCards, getPaymentNotes, getPaymentText } from './payment';

/**
 * Taken from what findCards returns, so a change there reaches these props without a second
 * definition to keep in step.
 */
type Cards = ReturnType<typeof findCards>;

type LookProps = { paymentType: PaymentType; order: OrderRecord; cards: Cards };

/**
 * The card found among the customer's own comes first. If it isn't there, the type stored with the
 * order's payment details still gives a credit card its brand. A gift card has no such second
 * source and is drawn without an image address.
 */
function PaymentLook({ paymentType, order, cards }: LookProps) {
  switch (paymentType) {
    case PaymentType.INAPP_CREDIT_CARD:
      return <CardBrand type={cards.creditCard?.cardType ?? order.paymentDetails?.ccType} />;
    case PaymentType.GIFT_CARD:
      return <GiftCardPicture imageUrl={cards.giftCard?.imageUrl} />;
    default:
      return <Icon name="wallet" />;
  }
}

type DefaultProps = {
  /** The customer wants this payment as the default. */
  isChosen: boolean;
  /** It is the default already, which can only be changed in the profile. */
  isDefault: boolean;
  onPress: () => void;
};

/**
 * The box is ticked for either reason, but only a payment that is not yet the default can be
 * pressed. The spoken label stays the same in both cases, while the visible text changes.
 */
const DefaultPaymentRow = ({ isChosen, isDefault, onPress }: DefaultProps) => (
  <Pressable
    style={styles.always}
    accessibilityRole="checkbox"
    accessibilityLabel="Use this payment every time."
    aria-checked={isChosen || isDefault}
    disabled={isDefault}
    onPress={onPress}
    testID="default_payment_checkbox"
  >
    <CheckIcon isSelected={isChosen || isDefault} />
    <Text style={styles.alwaysText}>
      {isDefault ? 'This is your default payment method. To change, go to Profile.' : 'Use this payment every time.'}
    </Text>
  </Pressable>
);

type Props = LookProps & {
  reviewType: ReviewType;
  /** Only where there is more than one way to pay. */
  always?: DefaultProps;
  /**
   * Without it the section has no edit link.
   */
  onEditPress?: () => void;
};

/** What the order is paid with in the app. What is paid in the store needs no word here. */
export function PaymentSection({ paymentType, reviewType, order, cards, always, onEditPress }: Props) {
  // This compares numbers, so it relies on the order of the enum: IN_STORE and whatever is
  // numbered below it get no section. A new payment type has to be numbered above IN_STORE to
  // appear.
  if (paymentType <= PaymentType.IN_STORE) return null;
  // A total of 0 counts as none here, just like a missing one. During checkout the same order goes
  // on to the full section, because the review type is tested too.
  if (reviewType === ReviewType.RECENT && !order.totalPrice) {
    return (
      <Section title="Payment Method:" style={nextSection}>
        <Text style={textStyles.body}>N/A</Text>
      </Section>
    );
  }
  // Each note is its own key in the list below, so getPaymentNotes has to return texts that differ
  // from one another.
  return (
    <Section
      title="Payment Method:"
      style={nextSection}
      edit={onEditPress && <EditLink what="payment method" onPress={onEditPress} />}
    >
      <View style={styles.row}>
        <PaymentLook paymentType={paymentType} order={order} cards={cards} />
        <View style={styles.texts}>
          <Text style={textStyles.body}>{getPaymentText(paymentType, reviewType, order, cards)}</Text>
          {getPaymentNotes(order, cards).map(note => (
            <Text key={note} style={textStyles.small} numberOfLines={1}>
              {note}
            </Text>
          ))}
        </View>
      </View>
      {always && <DefaultPaymentRow {...always} />}
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap, marginTop: 6 },
  texts: { flex: 1 },
  always: { minHeight: touchSize, flexDirection: 'row', alignItems: 'center', gap, marginTop: 8 },
  alwaysText: { ...textStyles.small, flex: 1 },
});
