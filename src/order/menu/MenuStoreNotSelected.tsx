/*
 * Shows four fixed tiles in place of a real menu while no store is chosen. Nothing here is loaded
 * or read from the Redux store: the pictures are bundled and the titles are constants. Each tile
 * leads to the same orderStart destination, and which one was tapped is not passed on.
 */
import { type ImageSourcePropType, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useNavigationPress } from '#/common/hooks/debounce';
import { MenuNotes } from '#/common/order/menuDisclaimers';
import { LocalImage } from '#/common/pictures/LocalImage';
import { colors } from '#/foundation/colors';
import { MenuLandingTabName } from '#/foundation/constants';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenProps } from '#/router/types';
import { orderStart } from '#/state/actions/bag/ways';
import bakery from '../../images/menu/bakery.png';
import breakfast from '../../images/menu/breakfast.png';
import drinks from '../../images/menu/drinks.png';
import lunch from '../../images/menu/lunch.png';
import { useRememberedTab } from './useRememberedTab';

/**
 * The title is also the React key, so it has to be unique. The ground colour stays visible around
 * the picture, which is contained within 78% of the height.
 */
const tastes: readonly { title: string; picture: ImageSourcePropType; ground: string }[] = [
  { title: 'Breakfast', picture: breakfast, ground: colors.whiteRock },
  { title: 'Lunch and Dinner', picture: lunch, ground: colors.iceGreen },
  { title: 'Fresh Baked Goods', picture: bakery, ground: colors.faintPink },
  { title: 'Beverages', picture: drinks, ground: colors.lightblueshed },
];

/** A taste of the menu. Whatever is tapped, the order begins with the store. */
export function MenuStoreNotSelectedScreen({ navigation }: ScreenProps) {
  // Remembers the same tab name as MenuLandingScreen does, so both pages count as the Menu tab.
  useRememberedTab(navigation, MenuLandingTabName.MENU);
  // One handler serves all tiles, and they call it without the press event.
  const start = useNavigationPress(() => navigation.navigate(orderStart));
  return (
    <ScrollView>
      <View style={styles.grid}>
        {tastes.map(({ title, picture, ground }) => (
          <Pressable
            key={title}
            style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
            accessibilityRole="button"
            onPress={() => start()}
            testID="select_store_menu_bttn"
          >
            <View style={[styles.ground, { backgroundColor: ground }]}>
              <LocalImage source={picture} style={styles.picture} resizeMode="contain" aria-hidden />
            </View>
            <Text style={styles.title}>{title}</Text>
          </Pressable>
        ))}
      </View>
      <MenuNotes navigation={navigation} isBeforeStore />
    </ScrollView>
  );
}

/**
 * A basis of 40% puts two tiles in a row: two take 80% and leave room for the gap, while a third
 * would need 120% and wraps. Growing then fills the rest, so four tiles make two full rows, and a
 * fifth would stretch over a row of its own.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap, paddingTop: gap, paddingHorizontal: sideMargin },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.8 },
  ground: { aspectRatio: 4 / 3, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '78%' },
  title: { ...textStyles.heading, paddingVertical: 16, paddingHorizontal: 8, textAlign: 'center' },
});
