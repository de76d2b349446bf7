/*
 * Draws one group of payment ways as a list card: a row for each way and, if a handler for it is
 * passed, a last row that adds a gift card. It holds no state of its own. The choice comes in as
 * chosen and a tap goes out through onChoose, so the mark and the note move only when the parent
 * passes another choice.
 */
import { Pressable, StyleSheet } from 'react-native';
import { PayWayRow } from '#/common/cards/PayWayRow';
import { getWayKey, isSameWay, type OwnPayWay, type PayWayGroup, type PayWayId } from '#/common/cards/payWays';
import { ListCard } from '#/common/cells/ListCard';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  group: PayWayGroup;
  chosen?: PayWayId;
  onChoose: (way: OwnPayWay) => void;
  /** Without it there is no room for another. */
  onAddGiftCard?: () => void;
};

const NOTE = 'This will be your default payment method when fueling up or mobile ordering.';

/** The ways of one kind. */
export function WayGroupCard({ group: { ways }, chosen, onChoose, onAddGiftCard }: Props) {
  // An empty group is still drawn if a gift card can be added. With neither, only an empty card
  // would be left on the page.
  if (ways.length === 0 && !onAddGiftCard) return null;
  return (
    <ListCard>
      {ways.map(way => {
        const isChosen = isSameWay(way, chosen);
        return (
          <PayWayRow
            key={getWayKey(way)}
            way={way}
            isChosen={isChosen}
            note={isChosen ? NOTE : undefined}
            onPress={() => onChoose(way)}
          />
        );
      })}
      {onAddGiftCard && (
        <Pressable style={styles.add} accessibilityRole="button" onPress={onAddGiftCard}>
          <Text style={styles.text}>+ Add a Gift Card</Text>
          <Icon name="next" size={20} color={colors.boulder} />
        </Pressable>
      )}
    </ListCard>
  );
}

const styles = StyleSheet.create({
  add: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  text: { ...textStyles.body, ...font(Weights.Medium), flex: 1 },
});
