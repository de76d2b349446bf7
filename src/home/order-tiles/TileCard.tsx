/*
 * Draws the frame that the tiles for delivery and for collecting share: a head with title, name
 * and number, and a body for whatever the tile puts inside. The name is built from the customer in
 * the home state, the number from the order.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useAppSelector } from '#/state/hooks';
import type { HomeOrderSummary } from './homeOrder';
import { getTileName, getTileNumber } from './homeOrder';

type Props = {
  title: string;
  order: HomeOrderSummary;
  /** The colour of a way of collecting that has its own. */
  brand?: string;
  children: ReactNode;
};

/** One order on Home: how it is collected, and whose it is. */
export function TileCard({ title, order, brand, children }: Props) {
  const firstName = useAppSelector(state => state.home.firstName);
  const lastName = useAppSelector(state => state.home.lastName);
  // Empty without a first name or a store number, and the line is then left out altogether.
  const name = getTileName(order, firstName, lastName);
  const number = getTileNumber(order);
  // Without a brand each of these conditions yields no style and the plain look remains. With one,
  // the border and head take its colour and the title turns dark.
  return (
    <View style={[styles.card, brand && { borderColor: brand }]}>
      <View style={[styles.head, brand && { backgroundColor: brand }]}>
        <Text style={[styles.title, brand && styles.onBrand]} accessibilityRole="header">
          {title}
        </Text>
        {name ? (
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
        ) : null}
        {number ? <Text style={styles.number}>{number}</Text> : null}
      </View>
      <View style={[styles.body, brand && styles.belowBrand]}>{children}</View>
    </View>
  );
}

/**
 * The plain card has a white border of the same width, so a brand colour doesn't shift the
 * content. Clipping keeps the coloured head inside the rounded corners. Card and body both grow,
 * which gives the tiles the spare height that pushes their buttons down.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  head: { gap: 2, paddingTop: 14, paddingHorizontal: 16, paddingBottom: 10 },
  title: { ...textStyles.caption, letterSpacing: 0.5, color: colors.red },
  onBrand: { color: colors.heavyMetal },
  name: { ...textStyles.heading, textTransform: 'uppercase' },
  // What is called out at the counter.
  number: textStyles.display,
  body: { flexGrow: 1, gap, paddingTop: 4, paddingHorizontal: 16, paddingBottom: 12 },
  belowBrand: { paddingTop: 14 },
});
