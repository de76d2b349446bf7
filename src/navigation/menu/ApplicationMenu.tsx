import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { MenuLink } from '#/common/buttons/MenuLink';
import { useLightClock } from '#/common/headers/RedBand';
import { colors } from '#/foundation/colors';
import { sideMargin } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import { UserMobileVersionUpgrade } from '#/state/actions/session/appStart';
import type { RootState } from '#/state/storeRef';
import { MenuAd } from './MenuAd';
import { MenuFooter } from './MenuFooter';
import { MenuHeader } from './MenuHeader';
import { menuActions } from './menuActions';
import { menuSections } from './menuEntries';
import { SectionTitle } from './SectionTitle';
import { UpdatePrompt } from './UpdatePrompt';

const mapState = ({ session, home }: Pick<RootState, 'session' | 'home'>) => ({
  authorized: session.authorized,
  links: session.links,
  preferences: session.preferences,
  firstName: home.firstName ?? '',
  lastName: home.lastName ?? '',
  userMobileVersionUpgrade: session.appSupport?.userMobileVersionUpgrade ?? UserMobileVersionUpgrade.OK,
});

type Props = ScreenProps & ReturnType<typeof mapState> & typeof menuActions;

/** The side menu: whatever belongs to no tab. */
export function ApplicationMenu(props: Props) {
  const { authorized, preferences, userMobileVersionUpgrade, firstName, lastName, dismiss } = props;
  useLightClock(props.navigation);
  return (
    <SafeAreaView style={styles.screen} edges={['bottom']}>
      <MenuHeader name={authorized && firstName ? `${firstName} ${lastName}` : ''} onClose={dismiss} />
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.body}>
        <MenuAd navigation={props.navigation} />
        {menuSections.map(({ title, entries }) => (
          <View key={title}>
            <SectionTitle>{title}</SectionTitle>
            {entries
              .filter(({ isShown }) => isShown?.({ preferences }) ?? true)
              .map(({ title: entryTitle, testID, isForCustomers = false, press }) => (
                <MenuLink
                  key={testID}
                  title={entryTitle}
                  testID={testID}
                  disabled={isForCustomers && !authorized}
                  onPress={() => press(props)}
                />
              ))}
          </View>
        ))}
        <UpdatePrompt preferences={preferences} userMobileVersionUpgrade={userMobileVersionUpgrade} />
        <MenuFooter {...props} />
      </ScrollView>
    </SafeAreaView>
  );
}

export const ApplicationMenuScreen = connect(mapState, menuActions)(ApplicationMenu);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  body: { flexGrow: 1, paddingHorizontal: sideMargin, paddingBottom: 24 },
});
