/*
 * Samples paying by card: rows of ways to pay, and a field for an amount with limits. Both keep
 * their state here, because the row and the field report presses and changes through callbacks.
 */
import { useState } from 'react';
import { WordLink } from '#/common/buttons/WordLink';
import { PayWayRow } from '#/common/cards/PayWayRow';
import type { PayWay } from '#/common/cards/payWays';
import { ListCard } from '#/common/cells/ListCard';
import { AmountField, findAmountTrouble } from '#/common/fields/AmountField';
import type { FeatureSamples } from '#/gallery/samples';

const limits = { min: 15, max: 65 };

/**
 * With no start the field is empty and its preset counts.
 */
function Amount({ start }: { start?: string }) {
  const [digits, setDigits] = useState(start ?? '');
  // Empty digits are judged as the preset 25, which lies within 15 to 65. A start of '99' is
  // judged as 99, above the maximum. A typed '0' is a non-empty string, so it counts as 0 and not
  // as the preset.
  const trouble = findAmountTrouble(Number(digits || 25), limits);
  return (
    <AmountField
      label="Amount"
      limits={limits}
      defaultValue={start}
      preset={25}
      trouble={trouble}
      onChange={setDigits}
    />
  );
}

const giftCard: PayWay = {
  paymentType: 1,
  cardId: 5,
  name: 'Road trips xx0017',
  detail: 'Bal: $42.50',
  picture: { giftCard: '' },
};
/**
 * Shares cardId 5 with the gift card, so only paymentType and cardId together tell the two apart.
 * The expiry in detail is mere text; isExpired is what marks the card.
 */
const creditCard: PayWay = {
  paymentType: 4,
  cardId: 5,
  name: 'Ends in xx1111',
  detail: 'Exp: 07/2020 - EXPIRED',
  picture: { brand: 'Visa' },
  isExpired: true,
};

function Ways() {
  const [isChosen, setIsChosen] = useState(true);
  return (
    <ListCard>
      <PayWayRow way={giftCard} isChosen={isChosen} onPress={() => setIsChosen(!isChosen)} />
      <PayWayRow way={creditCard} aside={<WordLink containerStyle={{ paddingRight: 16 }}>DELETE</WordLink>} />
    </ListCard>
  );
}

export const giftCardSamples: FeatureSamples = {
  title: 'Gift cards',
  samples: [
    { name: 'Ways to pay', draw: () => <Ways /> },
    { name: 'An amount', draw: () => <Amount /> },
    { name: 'An amount that won’t do', draw: () => <Amount start="99" /> },
  ],
  opens: [],
};
