import { type Ref, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { OfferSubType } from '../../foundation/constants';
import {
  trackUserBackRedeemedOfferDetailAction,
  trackUserViewRedeemedOfferDetail,
} from '../../state/analytics/redemption';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle, MainAnswer } from './dialogParts';
import { useDialogEnd } from './useDialogEnd';
import { useDialogHandle } from './useDialogHandle';

type TrackedOffer = Parameters<typeof trackUserViewRedeemedOfferDetail>[0];
type RedeemedOffer = TrackedOffer & {
  offerSubType?: string;
  offerTerms?: string;
  description?: string;
  disclaimer?: string;
};
type Props = { ref?: Ref<DialogHandle>; redeemedOffer: RedeemedOffer };

/** The small print of an offer that was redeemed. */
export function RewardOfferDetailsInformationModal({ ref, redeemedOffer }: Props) {
  const { close } = useDialogEnd();
  const [viewed] = useState(redeemedOffer);
  useEffect(() => trackUserViewRedeemedOfferDetail(viewed), [viewed]);
  useDialogHandle(ref, { onClose: () => trackUserBackRedeemedOfferDetailAction(redeemedOffer) });

  const { offerSubType, offerTerms, description, disclaimer } = redeemedOffer;
  const terms = offerSubType === OfferSubType.TOBACCO ? offerTerms : description;
  return (
    <DialogBody hasOwnScroll style={styles.panel}>
      <DialogTitle>Offer Details</DialogTitle>
      <ScrollView style={styles.terms}>
        <DialogText style={styles.text}>{[terms, disclaimer].filter(Boolean).join('\n\n')}</DialogText>
      </ScrollView>
      <MainAnswer style={styles.button} onPress={close}>
        Back to Offer
      </MainAnswer>
    </DialogBody>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: 500 },
  terms: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  text: { textAlign: 'left' },
  button: { width: '90%', marginTop: 20 },
});
