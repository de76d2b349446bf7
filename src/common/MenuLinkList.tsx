import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '../foundation/colors';
import { sideMargin } from '../foundation/scale';
import type { RouteName } from '../router/routeNames';
import type { Destination, Navigation } from '../router/types';
import { MenuLink } from './MenuLink';

/** `opens` names the route, which is the key of its screen too. */
export type ListedLink = { title: string; testID: string; opens: RouteName; params?: Destination['params'] };

type Props = { navigation: Navigation; links: readonly ListedLink[] };

/** A screen of nothing but links to others. */
export const MenuLinkList = ({ navigation, links }: Props) => (
  <SafeAreaView style={styles.screen} edges={['bottom', 'left', 'right']}>
    {links.map(({ title, testID, opens, params }) => (
      <MenuLink
        key={testID}
        title={title}
        testID={testID}
        cellMarginStyle={styles.row}
        onPress={() => navigation.navigate({ routeName: opens, key: opens, params })}
      />
    ))}
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: 8, backgroundColor: colors.white },
  row: { marginHorizontal: sideMargin },
});
