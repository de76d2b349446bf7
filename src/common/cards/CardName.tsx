import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '#/foundation/Text';

type Props = { name: string; style?: StyleProp<TextStyle> };

/** On one line. A long name is cut, but never the digits that tell one card from another. */
export function CardName({ name, style }: Props) {
  const digitsAt = name.search(/ xx\w+$/);
  if (digitsAt < 0) {
    return (
      <Text style={style} numberOfLines={1}>
        {name}
      </Text>
    );
  }
  return (
    <View style={styles.name} accessible accessibilityLabel={name}>
      <Text style={[style, styles.words]} numberOfLines={1}>
        {name.slice(0, digitsAt)}
      </Text>
      <Text style={[style, styles.digits]}>{name.slice(digitsAt).trim()}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1, flexDirection: 'row', gap: 4 },
  words: { flexShrink: 1 },
  digits: { flexShrink: 0 },
});
