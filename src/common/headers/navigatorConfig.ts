/*
 * Holds the common look of the navigators: one configuration for stacks, one for tabs at the top
 * of a screen. They are plain values, worked out once when the module loads. `as const satisfies`
 * checks them against the router's types and still keeps their exact literals for whoever spreads
 * them.
 */
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { getDeviceWidth, headerShadow } from '#/foundation/layout';
import { textStyles, touchSize } from '#/foundation/scale';
import type { StackConfig } from '#/router/StackNavigator';
import type { TabConfig } from '#/router/TabNavigator';
import { ScreenBoundary } from '../faces/ScreenBoundary';
import { ScreenOnItsWay } from '../faces/ScreenOnItsWay';
import { rightToLeftTransition } from './screenTransitions';
import { headerTitle } from './ToolbarTitle';

export const HEADER_HEIGHT = 58;

/** How every stack looks and moves. Copy it to change single entries. */
export const stackConfig = {
  transitionConfig: rightToLeftTransition,
  defaultNavigationOptions: {
    headerStyle: { backgroundColor: colors.white, height: HEADER_HEIGHT, ...headerShadow },
    headerTitleStyle: headerTitle,
  },
  cardStyle: { backgroundColor: colors.concrete },
  Placeholder: ScreenOnItsWay,
  Boundary: ScreenBoundary,
} as const satisfies StackConfig;

/** Its colour is the tab's. */
const tabLabel = {
  ...font(Weights.SemiBold),
  fontSize: textStyles.small.fontSize,
  lineHeight: textStyles.small.lineHeight,
};

/**
 * Both label entries are the same object, so a change to it reaches both.
 */
export const topTabStyles = StyleSheet.create({
  searchTabContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  searchIcon: { marginRight: 4 },
  tabFindStoreLabel: tabLabel,
  tabLabel,
});

const BAR_PADDING = 10;
/**
 * A quarter of what the paddings leave: a device 390 wide gives (390 - 2 * 10) / 4 = 92.5. The
 * width is read once, so a later change of the window doesn't reach it. Tab and indicator both use
 * it, which keeps the line exactly as wide as its tab.
 */
const tabWidth = (getDeviceWidth() - 2 * BAR_PADDING) / 4;

/** How tabs at the top of a screen look. Copy it to change single entries. */
export const topTabConfig = {
  tabBarPosition: 'top',
  tabBarOptions: {
    activeTintColor: colors.red,
    inactiveTintColor: colors.black,
    style: {
      paddingHorizontal: BAR_PADDING,
      backgroundColor: colors.white,
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: colors.separator,
    },
    tabStyle: { height: touchSize, width: tabWidth },
    labelStyle: topTabStyles.tabLabel,
    indicatorStyle: { height: 2, width: tabWidth, backgroundColor: colors.red },
  },
} as const satisfies TabConfig;
