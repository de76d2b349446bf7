import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/common/pictures/Icon';
import { storeLabel } from '#/common/stores/storeLabel';
import { formatMiles } from '#/common/stores/storeTexts';
import { cityLine } from '#/foundation/cityLine';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { pillRadius, sideMargin, textStyles } from '#/foundation/scale';
import { getStoreHours } from '#/foundation/storeHours';
import { Text } from '#/foundation/Text';
import type { StoreAddress } from '#/state/actions/stores/stores';
import { headline } from '../storeTexts';

type Props = {
  storeNumber: string;
  location?: StoreAddress | null;
  /** In miles. */
  distance?: number;
  showStoreNumber: boolean;
  isFavorite: boolean;
  openingTime?: string | null;
  closingTime?: string | null;
  closetLocationDescription?: string | null;
  canAddToFavorite: boolean;
  onDirectionPress: () => void;
  onToggleFavorite: () => void;
  /** Absent where no number is known. */
  onPhoneNumberPress?: () => void;
};

const RoundButton = ({ name, icon, onPress }: { name: string; icon: IconName; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.round, pressed && styles.pressed]}
    accessibilityRole="button"
    accessibilityLabel={name}
    onPress={onPress}
  >
    <Icon name={icon} size={20} color={colors.red} />
  </Pressable>
);

/** Where the store is, and the ways to it. */
export function StoreAddressCellView(props: Props) {
  const { storeNumber, location, distance, isFavorite, closetLocationDescription: hint } = props;
  const title = headline(getStoreHours(props, 'hA', 'OPEN 24/7'), props.showStoreNumber ? storeLabel(storeNumber) : '');

  return (
    <View style={styles.cell}>
      {props.canAddToFavorite && (
        <Pressable
          style={styles.heart}
          accessibilityRole="button"
          accessibilityLabel={isFavorite ? 'Remove from favorites' : 'Add to favorites'}
          onPress={props.onToggleFavorite}
        >
          <Icon name="heart" color={colors.red} isFilled={isFavorite} />
        </Pressable>
      )}
      <View style={styles.facts}>
        {title !== '' && (
          <Text style={styles.title} numberOfLines={1}>
            {title}
          </Text>
        )}
        <Text style={styles.street} accessibilityRole="header">
          {location?.address}
        </Text>
        <Text style={styles.text}>{cityLine(location ?? {})}</Text>
        {(distance !== undefined || !!hint) && (
          <View style={styles.way}>
            {distance !== undefined && <Text style={[styles.text, styles.distance]}>{formatMiles(distance)}</Text>}
            {distance !== undefined && hint ? <Icon name="directions" size={13} color={colors.boulder} /> : null}
            {hint ? (
              <Text style={[styles.text, styles.hint]} numberOfLines={3}>
                {hint}
              </Text>
            ) : null}
          </View>
        )}
      </View>
      <View style={styles.buttons}>
        <RoundButton name="Directions" icon="directions" onPress={props.onDirectionPress} />
        {props.onPhoneNumberPress && <RoundButton name="Call" icon="call" onPress={props.onPhoneNumberPress} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    marginHorizontal: sideMargin,
    paddingVertical: 18,
    borderBottomWidth: 2,
    borderBottomColor: colors.separator,
  },
  heart: { width: 44, height: 44, marginLeft: -10, marginRight: 2, alignItems: 'center', justifyContent: 'center' },
  facts: { flex: 1, marginRight: 12 },
  title: { ...textStyles.small, ...font(Weights.SemiBold) },
  street: { ...textStyles.title, marginTop: 2 },
  text: textStyles.body,
  way: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 6 },
  distance: { ...font(Weights.SemiBold), flexShrink: 0 },
  hint: { flexShrink: 1, color: colors.gray },
  buttons: { gap: 10 },
  round: {
    width: 44,
    height: 44,
    borderRadius: pillRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.concrete,
  },
  pressed: { backgroundColor: colors.separator },
});
