import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { colors } from '#/foundation/colors';
import { PlatFormType } from '#/foundation/constants';
import { getVersionUpgradeStatus } from '#/foundation/forcedUpgradeHelpers';
import { dismissKeyboard } from '#/platform/keyboard';
import { phone } from '#/platform/phone';
import { setStatusBar } from '#/platform/statusBar';
import { navigateAction, to } from '#/router/actions';
import { UserMobileVersionUpgrade } from '#/state/actions/session/appStart';
import { trackComponentTap } from '#/state/analytics/interactions';
import { EventHeaderTags, HAMBURGER_MENU } from '#/state/analytics/vocabulary';
import type { RootState } from '#/state/storeRef';
import { Counter } from '../buttons/Counter';
import { Icon } from '../pictures/Icon';
import { HeaderControl } from './HeaderControl';
import { PoppingBadge } from './PoppingBadge';

const mapState = ({ session, customer }: Pick<RootState, 'session' | 'customer'>) => ({
  preferences: session.preferences,
  userMobileVersionUpgrade: session.appSupport?.userMobileVersionUpgrade ?? UserMobileVersionUpgrade.OK,
  altCustomerId: customer.altCustomerId,
});

const mapDispatch = {
  openMenu: (firebaseScreen: string) => navigateAction(to('ApplicationMenu', { firebaseScreen, slideLeft: true })),
};

/** `screenName` is what analytics call the screen whose header holds the button. */
type Props = ReturnType<typeof mapState> & typeof mapDispatch & { screenName: string };

export function ApplicationMenuButton(props: Props) {
  const { preferences, userMobileVersionUpgrade, altCustomerId, screenName, openMenu } = props;
  const hasUpdate = getVersionUpgradeStatus(preferences, userMobileVersionUpgrade) === UserMobileVersionUpgrade.PROMPT;

  const press = () => {
    dismissKeyboard();
    if (phone.os === PlatFormType.ANDROID) setStatusBar({ background: colors.transparent });
    trackComponentTap({
      alt_customer_id: altCustomerId,
      firebaseScreen: screenName,
      component_type: EventHeaderTags.ICON,
      component_label: HAMBURGER_MENU,
    });
    openMenu(screenName);
  };

  return (
    <HeaderControl name={hasUpdate ? 'Menu, 1 update' : 'Menu'} onPress={press} testID="menu_btn">
      <View>
        <Icon name="menu" />
        <PoppingBadge isVisible={hasUpdate} style={styles.badge}>
          <Counter count={1} size={22} />
        </PoppingBadge>
      </View>
    </HeaderControl>
  );
}

export const ApplicationMenuButtonComponent = connect(mapState, mapDispatch)(ApplicationMenuButton);

const styles = StyleSheet.create({ badge: { position: 'absolute', left: 13, top: 9 } });
