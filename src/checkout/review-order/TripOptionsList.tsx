/*
 * Lists the trip options that were chosen, each with a check mark, and draws nothing at all when
 * there are none.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { EditLink, Section } from '#/common/order/Section';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * Without onEditPress the list is read-only, as the link in the corner is then left out.
 */
type Props = { tripOptions?: readonly string[] | null; onEditPress?: () => void; style?: StyleProp<ViewStyle> };

/** Who else is in the car. */
export function TripOptionsList({ tripOptions, onEditPress, style }: Props) {
  // Null and undefined become an empty list and blank entries are dropped, so [''] hides the whole
  // section, title included, and ['', 'Pet'] shows one line.
  const chosen = tripOptions?.filter(Boolean) ?? [];
  if (chosen.length === 0) return null;
  return (
    <Section
      title="Trip Options:"
      style={style}
      edit={
        onEditPress && <EditLink what="trip options" onPress={onEditPress} testID="edit_curbside_trip_options_bttn" />
      }
    >
      {chosen.map(option => (
        <View key={option} style={styles.option}>
          <Icon name="check" size={18} color={colors.Mantis} />
          <Text style={styles.text}>{option}</Text>
        </View>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  text: { ...textStyles.body, flex: 1 },
});
