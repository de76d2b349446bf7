import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { colors } from '../foundation/colors';
import { DelayValue } from '../foundation/constants';
import { font, Weights } from '../foundation/fonts';
import { Text } from '../foundation/Text';
import { BaseNavigator } from '../navigation/BaseNavigator';
import { backAction, navigateAction } from '../navigation/engine/actions';
import { onHardwareBack } from '../platform/hardwareBack';
import { hideSplash } from '../platform/splash';
import { hideStartUpAnimationAction, showStartUpAnimationAction } from '../state/actions/startUpAnimation';
import type { RootState } from '../state/rootReducer';
import { getStoreState } from '../state/storeRef';

const mapState = ({ startUpAnimation }: Pick<RootState, 'startUpAnimation'>) => ({
  isLoading: startUpAnimation.isLoading,
});

const mapDispatch = {
  goBack: () => backAction(),
  goToUnauthorizedFlow: () => navigateAction({ routeName: 'UnauthorizedFlow', key: 'UnauthorizedFlow' }),
  showStartUpAnimation: showStartUpAnimationAction,
  hideStartUpAnimation: hideStartUpAnimationAction,
};

type Props = ReturnType<typeof mapState> & typeof mapDispatch;

/** The first screen of all, below every flow for the life of the process. */
export function UnconnectedAppEntryPoint(props: Props) {
  const { isLoading, goBack, goToUnauthorizedFlow, showStartUpAnimation, hideStartUpAnimation } = props;

  useEffect(() => {
    showStartUpAnimation();
    hideSplash();
    goToUnauthorizedFlow();
    const timer = setTimeout(hideStartUpAnimation, DelayValue.ONE_SECOND_AND_HALF);
    return () => clearTimeout(timer);
  }, [goToUnauthorizedFlow, hideStartUpAnimation, showStartUpAnimation]);

  useEffect(() => {
    // Where nothing is left to go back to, the press leaves the app.
    const back = onHardwareBack(() => {
      const before = getStoreState()?.nav;
      goBack();
      return getStoreState()?.nav !== before;
    });
    return back.remove;
  }, [goBack]);

  return (
    <View style={styles.root}>
      <BaseNavigator />
      {isLoading && (
        <View
          style={[StyleSheet.absoluteFill, styles.startUp]}
          accessibilityRole="progressbar"
          accessibilityLabel="Ruvo"
        >
          <Text style={styles.name}>Ruvo</Text>
        </View>
      )}
    </View>
  );
}

export const AppEntryPointScreen = connect(mapState, mapDispatch)(UnconnectedAppEntryPoint);

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.red },
  startUp: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.splashScreenRed },
  name: { ...font(Weights.Bold), fontSize: 48, color: colors.white },
});
