import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { cardRadius, sideMargin } from '#/foundation/scale';
import type { RouteName } from '#/router/routeNames';
import type { Destination, Navigation } from '#/router/types';
import { MenuLink } from './MenuLink';

/** `opens` names the route, which is the key of its screen too. */
export type ListedLink = { title: string; testID: string; opens: RouteName; params?: Destination['params'] };

type Props = { navigation: Navigation; links: readonly ListedLink[] };

/** A screen of nothing but links to others. */
export const MenuLinkList = ({ navigation, links }: Props) => (
  <View style={styles.card}>
    {links.map(({ title, testID, opens, params }) => (
      <MenuLink
        key={testID}
        title={title}
        testID={testID}
        cellMarginStyle={styles.row}
        onPress={() => navigation.navigate({ routeName: opens, key: opens, params })}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { margin: sideMargin, borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.white },
  // The line of the last row lies outside the card.
  row: { height: 56, marginBottom: -1, paddingHorizontal: 16 },
});
