/*
 * Maps the route names of item, combo and product group to their screens and paths. A combo gets a
 * stack of its own, so that the menu can be opened on top of it to fill a place.
 */
import { BackButton } from '#/common/buttons/BackButton';
import { StackScreen } from '#/common/faces/StackScreen';
import { later } from '#/foundation/later';
import { noHeader } from '#/router/options';
import { stackRouter } from '#/router/stackRouter';
import type { AppRoutes } from '#/router/types';
import { familyScreen } from '../menu/routes';

/**
 * The names passed to it have to be exports of the screens module.
 */
const itemScreen = later(() => import('./screens'));

const comboRouter = stackRouter({
  Combo: { screen: itemScreen('ComboDetailsScreen'), options: noHeader },
  /** What can fill the chosen place. */
  MenuFamily: { screen: familyScreen, options: { title: 'Your Combo', headerLeft: <BackButton /> } },
} satisfies AppRoutes);

/**
 * Adding an item to a combo navigates to ComboDetails and, inside it, to Combo, so these two names
 * have to change together with that call.
 */
export const itemRoutes = {
  MenuItemDetails: { screen: itemScreen('MenuItemDetailsScreen'), path: 'base/menu-item-details', options: noHeader },
  ComboDetails: { screen: () => StackScreen, router: comboRouter, path: 'base/combo-details', options: noHeader },
  ProductGroupDetails: {
    screen: itemScreen('ProductGroupDetailsScreen'),
    path: 'base/product-group-details',
    options: noHeader,
  },
} satisfies AppRoutes;
