import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { WayRow } from './WayRow';
import type { WayGroup, WayToPay } from './waysToPay';

type Props = {
  group: WayGroup;
  chosenKey?: string;
  onChoose: (way: WayToPay) => void;
  onAddGiftCard: () => void;
};

/** The ways of one kind. */
export function WayGroupCard({ group: { ways, canAddGiftCard }, chosenKey, onChoose, onAddGiftCard }: Props) {
  if (ways.length === 0 && !canAddGiftCard) return null;
  return (
    <View style={styles.card}>
      {ways.map((way, place) => (
        <WayRow
          key={way.key}
          way={way}
          isChosen={way.key === chosenKey}
          isLast={place === ways.length - 1 && !canAddGiftCard}
          onPress={() => onChoose(way)}
        />
      ))}
      {canAddGiftCard && (
        <Pressable style={styles.add} accessibilityRole="button" onPress={onAddGiftCard}>
          <Text style={styles.text}>+ Add a Gift Card</Text>
          <Icon name="next" size={20} color={colors.boulder} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.white },
  add: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  text: { ...textStyles.body, ...font(Weights.Medium), flex: 1 },
});
