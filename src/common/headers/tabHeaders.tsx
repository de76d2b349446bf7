/*
 * Builds the header options for the main screens of the tabs and for the rewards' pages. `withBag`
 * gives the menu button, the logo and the bag; `withStoreAndBag` starts from it and replaces only
 * the right side with the control that also finds a store. The home's header is chosen at each
 * call by whether somebody is signed in.
 */
import { colors } from '#/foundation/colors';
import { COMMON_UPPER_HEADER_HEIGHT } from '#/foundation/constants';
import { to } from '#/router/actions';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';
import { trackFindAStoreLinkTapHomeRoot } from '#/state/analytics/stores';
import {
  FUEL_SELECTED_STORE_SCREEN,
  HOME_SCREEN,
  PAY_MY_CARDS_SCREEN,
  REWARDS_LANDING,
} from '#/state/analytics/vocabulary';
import { isSignedIn } from '#/state/reducers/session/session';
import { getDispatch } from '#/state/storeRef';
import { BackButton } from '../buttons/BackButton';
import { ApplicationMenuButtonComponent } from './ApplicationMenuButton';
import { BagButton } from './BagButton';
import { HomeHeaderButton } from './HomeHeaderButton';
import { LogoTitle } from './LogoTitle';

const upperHeader = { backgroundColor: colors.white, height: COMMON_UPPER_HEADER_HEIGHT };

/**
 * Gives back a function, so the elements are made when the options are asked for and not while the
 * module loads.
 */
const withBag = (screenName: string) => (): ScreenOptions => ({
  headerStyle: upperHeader,
  headerTitle: <LogoTitle />,
  headerLeft: <ApplicationMenuButtonComponent screenName={screenName} />,
  headerRight: <BagButton />,
});

const findStore = ({ navigate }: Navigation) => {
  // Dispatched before the move, lest the store selection open with a value left over from an
  // order.
  getDispatch()(setFromOrderFlowAction(false));
  // The shared stack transition reads `slideUp` and lets the screen rise from below.
  navigate(to('SelectStore', { slideUp: true }));
};

const findStoreFromHome = (navigation: Navigation) => {
  // The home adds only its tracking and leaves the rest to `findStore`, so both ways open the same
  // selection.
  trackFindAStoreLinkTapHomeRoot();
  findStore(navigation);
};

const withStoreAndBag =
  (screenName: string, onFindStore = findStore) =>
  ({ navigation }: ScreenProps): ScreenOptions => ({
    ...withBag(screenName)(),
    headerRight: <HomeHeaderButton onFindStorePress={() => onFindStore(navigation)} />,
  });

/** The home of a guest has nothing that would stand in a header. */
export const homeHeader = (props: ScreenProps): ScreenOptions =>
  isSignedIn() ? withStoreAndBag(HOME_SCREEN, findStoreFromHome)(props) : { header: null };

/**
 * Takes the default `findStore`, so a press here goes without the home's tracking call.
 */
export const rewardsHeader = withStoreAndBag(REWARDS_LANDING);
/** Of the rewards' pages that stand above the tabs, or where there are none. */
export const rewardsPageHeader: ScreenOptions = {
  headerStyle: { ...upperHeader, borderBottomWidth: 0 },
  headerTitle: <LogoTitle />,
  headerLeft: <BackButton />,
};
export const fuelHeader = withBag(FUEL_SELECTED_STORE_SCREEN);
export const payHeader = withBag(PAY_MY_CARDS_SCREEN);
