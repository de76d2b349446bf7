import { connect } from 'react-redux';
import { CloseButton } from '#/common/buttons/CloseButton';
import { PopButton } from '#/common/buttons/PopButton';
import type { Route, ScreenOptions, ScreenProps } from '#/router/types';
import { goBackToRouteAction } from '#/state/actions/app/navigation';
import { trackCurbsideBackPress } from '#/state/analytics/pickup';
import { APP_ROOT_NAVIGATION, CURBSIDE_CHECK_IN_ORDER_SCREEN } from '#/state/analytics/vocabulary';

const CloseCheckIn = connect(null, { goHome: () => goBackToRouteAction('HomeRoot') })(
  ({ goHome }: { goHome: () => void }) => (
    <CloseButton appScreenName={CURBSIDE_CHECK_IN_ORDER_SCREEN} onPress={goHome} />
  ),
);

const TITLES: Partial<Record<string, string>> = {
  CurbsideCheckInOrder: 'Welcome to Ruvo!',
  CurbsideCheckInArrive: 'Spot Number',
  CurbsideCheckInPickUp: 'Check In',
  Trivia: 'Ruvo Trivia',
};

const getTitle = ({ routes, index = 0 }: Route) => TITLES[routes?.[index]?.routeName ?? ''];

/** The check-in has steps of its own: the arrow leads back through them, the cross out of all at once. */
export const curbsideHeader = ({ navigation }: ScreenProps): ScreenOptions => ({
  title: getTitle(navigation.state),
  headerLeft: (
    <PopButton
      testID="curbside_pop_button"
      isVisible={(navigation.state.index ?? 0) > 0}
      extendBackButtonPress={trackCurbsideBackPress({ app_screen_view: APP_ROOT_NAVIGATION })}
    />
  ),
  headerRight: <CloseCheckIn />,
});
