/*
 * Shows the terms of a redeemed offer and reports to analytics both the viewing and the way back.
 * The view is reported from an effect after mounting, the return from the close handler that the
 * button triggers.
 */
import { type Ref, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '#/common/modal/ButtonPair';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { DialogBody, DialogText, DialogTitle } from '#/common/modal/dialogParts';
import { useDialogEnd } from '#/common/modal/useDialogEnd';
import { useDialogHandle } from '#/common/modal/useDialogHandle';
import { OfferSubType } from '#/foundation/constants';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';
import { trackUserBackRedeemedOfferDetailAction, trackUserViewRedeemedOfferDetail } from '#/state/analytics/redemption';

type Props = { ref?: Ref<DialogHandle>; redeemedOffer: RedeemedOffer };

/** The small print of an offer that was redeemed. */
export function RewardOfferDetailsInformationModal({ ref, redeemedOffer }: Props) {
  const { close } = useDialogEnd();
  // Keeps the offer of the first render, so that a new redeemedOffer object on a later render
  // doesn't rerun the effect and report a second view.
  const [viewed] = useState(redeemedOffer);
  useEffect(() => trackUserViewRedeemedOfferDetail(viewed), [viewed]);
  useDialogHandle(ref, { onClose: () => trackUserBackRedeemedOfferDetailAction(redeemedOffer) });

  const { offerSubType, offerTerms, description, disclaimer } = redeemedOffer;
  // Tobacco offers take their text from offerTerms, others from description. Missing parts are
  // filtered out before joining, so a disclaimer alone appears without blank lines above it.
  const terms = offerSubType === OfferSubType.TOBACCO ? offerTerms : description;
  return (
    <View style={styles.panel}>
      <DialogBody>
        <DialogTitle>Offer Details</DialogTitle>
        <DialogText style={styles.text}>{[terms, disclaimer].filter(Boolean).join('\n\n')}</DialogText>
      </DialogBody>
      <ButtonPair main={{ text: 'Back to Offer', onPress: close }} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, maxHeight: 500 },
  text: { alignSelf: 'stretch', textAlign: 'left' },
});
