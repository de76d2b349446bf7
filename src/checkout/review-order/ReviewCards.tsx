/*
 * Builds the cards of the review page, each from the one page object that the caller passes down.
 * The same cards serve checkout and placed orders: outside checkout the edit handlers are mostly
 * withheld, and the children then leave out their controls. Choices such as tip, donation and
 * delivery wishes are not kept here but go back through choices.choose. Cards that don't apply to
 * the order draw nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OrderBagRewardsSection } from '#/common/order/OrderBagRewardsSection';
import { PriceSummary } from '#/common/order/PriceSummary';
import { nextSection } from '#/common/order/Section';
import { colors } from '#/foundation/colors';
import { DeliveryMethods } from '#/foundation/constants';
import { isDelivery } from '#/foundation/isDelivery';
import { cardRadius, gap, sideMargin } from '#/foundation/scale';
import { to } from '#/router/actions';
import { deselectOfferFromReviewOrderAction } from '#/state/actions/rewards/orderRewards';
import { useAppDispatch } from '#/state/hooks';
import { OrderHandover } from './OrderHandover';
import { OrderHelpState } from './OrderHelpState';
import { PaymentSection } from './PaymentSection';
import { PromoCodeArea } from './PromoCodeArea';
import { ReviewOrderDeliveryTile } from './ReviewOrderDeliveryTile';
import { ReviewOrderDonationSelectorView } from './ReviewOrderDonationSelectorView';
import { ReviewOrderTipTile } from './ReviewOrderTipTile';
import { StoreSection } from './StoreSection';
import { TripOptionsList } from './TripOptionsList';
import { usePromoCode } from './usePromoCode';
import type { ReviewPage } from './useReviewPage';

type Props = { page: ReviewPage };

/**
 * The white box with its margins. It has no check for empty children, so callers decide beforehand
 * whether there is something to put in it.
 */
export const Card = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>;

type HandoverProps = Props & { hasStore: boolean };

/** To the door or over the counter. */
function Handover({ page, hasStore }: HandoverProps) {
  // A delivery returns early with its own tile; everything else goes to OrderHandover, the only
  // one of the two that needs hasStore.
  const { order, reviewType, isCheckout, checkout, choices, navigation } = page;
  if (isDelivery(order)) {
    return (
      <ReviewOrderDeliveryTile
        order={order}
        isInCheckoutMode={isCheckout}
        wishes={checkout.wishes}
        onChangeDeliveryInstructions={wishes => choices.choose({ wishes })}
      />
    );
  }
  return (
    <OrderHandover
      order={order}
      reviewType={reviewType}
      paymentType={checkout.paymentType}
      pickup={checkout.pickup}
      hasStore={hasStore}
      onDeliveryEditPress={() => navigation.navigate(to('OrderStorePickupCheckout'))}
      onPickupEditPress={page.editPickupTime}
    />
  );
}

function TripOptions({ page: { order, isCheckout, checkout, navigation } }: Props) {
  // The options belong to curbside pickup alone, so other ways of getting the order stop here.
  if (order.deliveryMethod !== DeliveryMethods.CURBSIDE) return null;
  // During checkout the choice just made goes before what the order holds. The fallback works on
  // the whole object: once curbsideOptions exists, its tripOptions are used even if they are
  // empty.
  const chosen = isCheckout ? checkout.curbsideOptions : null;
  return (
    <TripOptionsList
      style={nextSection}
      tripOptions={(chosen ?? order).tripOptions}
      onEditPress={isCheckout ? () => navigation.goBack() : undefined}
    />
  );
}

/** Where the order goes, when, and what pays for it. */
export const HandoverCard = ({ page, hasStore }: HandoverProps) => (
  <Card>
    <Handover page={page} hasStore={hasStore} />
    <PaymentSection
      paymentType={page.checkout.paymentType}
      reviewType={page.reviewType}
      order={page.order}
      cards={page.cards}
      always={page.always}
      onEditPress={page.isCheckout ? page.editPaymentType : undefined}
    />
    <TripOptions page={page} />
  </Card>
);

/** The store in a card of its own, for phones that have no room for it above. */
export const StoreCard = ({ page: { order } }: Props) => (
  <Card>
    <StoreSection order={order} />
  </Card>
);

/** What can be given on top, to the driver and to charity. */
export function GivingCards({ page: { order, isCheckout, checkout, choices } }: Props) {
  // The bill comes from the checkout and not from the order, so it can follow a choice before the
  // order itself changes.
  const { bill } = checkout;
  // The tip needs all three conditions, while the donation depends on the bill alone and can also
  // appear for a pickup. Comparing the length with 0 gives a boolean; a bare 0 would be drawn as a
  // child, which React Native does not allow outside a Text.
  return (
    <>
      {isCheckout && isDelivery(order) && order.suggestedTipsPercentage.length > 0 && (
        <Card>
          <ReviewOrderTipTile
            order={order}
            selectedTip={choices.tip}
            onChangeSelectedTip={tip => choices.choose({ tip })}
          />
        </Card>
      )}
      {bill.isDonationOffered && (
        <Card>
          <ReviewOrderDonationSelectorView
            donationAmount={bill.offeredDonation}
            isDonating={bill.donation > 0}
            onDonationSelectionChange={isDonating => choices.choose({ isDonating })}
          />
        </Card>
      )}
    </>
  );
}

/**
 * Removing an offer changes the price, so the action also takes along a pricing made from the
 * codes already applied. It is built at the moment of the press, from the codes of the latest
 * render.
 */
export function RewardsCard({ page: { hasRewards, reviewType, pricing } }: Props) {
  const dispatch = useAppDispatch();
  if (!hasRewards) return null;
  return (
    <View style={styles.rewards}>
      <OrderBagRewardsSection
        flow={reviewType}
        onRemovePress={offer =>
          dispatch(deselectOfferFromReviewOrderAction(offer, pricing.getPricing(pricing.appliedCodes)))
        }
      />
    </View>
  );
}

/** What it all comes to. */
export function SumCard({ page: { order, isCheckout, isPaidInApp, checkout, pricing } }: Props) {
  // The hook runs for placed orders too, because hooks can't be called conditionally. Its handlers
  // are held back below instead.
  const promo = usePromoCode(pricing.priceWith);
  // Removing a code needs only checkout, but entering one also needs payment in the app. A
  // customer who switches to paying in the store can therefore still take off a code.
  return (
    <Card>
      <PromoCodeArea
        order={order}
        onRemovePromoCodePress={isCheckout ? promo.remove : undefined}
        onHavePromoCodePress={isCheckout && isPaidInApp ? promo.enter : undefined}
      />
      <PriceSummary order={order} bill={checkout.bill} isPaidInApp={isPaidInApp} />
      {!isCheckout && <OrderHelpState order={order} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  rewards: { marginHorizontal: sideMargin, marginTop: gap },
  card: {
    marginHorizontal: sideMargin,
    marginTop: gap,
    paddingHorizontal: 16,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
});
