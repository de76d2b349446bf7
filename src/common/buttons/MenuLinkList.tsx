/*
 * Draws links as menu rows within one card. `MenuLinkList` turns each route name into a press that
 * navigates there and hands the result to `MenuCard`, which knows nothing of routes and takes a
 * press of any kind.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { sideMargin } from '#/foundation/scale';
import { to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { Destination, Navigation } from '#/router/types';
import { ListCard } from '../cells/ListCard';
import { MenuLink } from './MenuLink';

/**
 * `testID` is the row's React key as well, so two links of one list must not share it.
 */
type Named = { title: string; testID: string };

export type CardLink = Named & { onPress: () => void };

export const MenuCard = ({ links, style }: { links: readonly CardLink[]; style?: StyleProp<ViewStyle> }) => (
  <ListCard style={style}>
    {links.map(link => (
      <MenuLink key={link.testID} {...link} cellMarginStyle={styles.row} />
    ))}
  </ListCard>
);

/** `opens` names the route, which is the key of its screen too. */
export type ListedLink = Named & { opens: RouteName; params?: Destination['params'] };

type Props = { navigation: Navigation; links: readonly ListedLink[] };

/** A screen of nothing but links to others. */
export const MenuLinkList = ({ navigation, links }: Props) => (
  <MenuCard
    style={styles.card}
    links={links.map(({ opens, params, ...link }) => ({
      ...link,
      // The action is made at the press, not at the drawing.
      onPress: () => navigation.navigate(to(opens, params)),
    }))}
  />
);

/**
 * `row` reaches `MenuLink` as `cellMarginStyle`, where its 56 replaces the usual height of 50.
 */
const styles = StyleSheet.create({
  card: { margin: sideMargin },
  row: { height: 56, paddingHorizontal: 16 },
});
