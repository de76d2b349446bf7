import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { WebView } from '#/platform/webView';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { getRewardsAction } from '#/state/actions/rewards/rewards';
import { useAppSelector } from '#/state/hooks';
import { getPointsText } from '#/state/reducers/rewards/spendablePoints';
import { CloseButton } from '../buttons/CloseButton';
import { LogoTitle } from '../headers/LogoTitle';
import { HEADER_HEIGHT } from '../headers/navigatorConfig';
import { useBlockedBack } from '../hooks/useBlockedBack';
import { useWebPage } from './useWebPage';

const mapDispatch = { getRewards: () => getRewardsAction(false, false, true) };

type Props = ScreenProps & typeof mapDispatch;

const Balance = () => (
  <Text style={styles.points}>
    {useAppSelector(getPointsText)}
    <Text style={styles.unit}> PTS</Text>
  </Text>
);

/** The page of a sweepstakes game, below the points that it costs or brings. */
export function UnconnectedWebViewSweepstakes({ navigation, getRewards }: Props) {
  const { goBack, setParams } = navigation;
  const page = useWebPage(navigation, 'WebViewSweepstakesScreen', '');
  useBlockedBack();

  useEffect(() => {
    const onClose = () => {
      getRewards();
      goBack();
    };
    setParams({ onClose });
  }, [getRewards, goBack, setParams]);

  /** With a step in the page the customer may have entered. */
  const follow = (canGoBack: boolean) => {
    page.onCanGoBackChange(canGoBack);
    if (canGoBack) getRewards();
  };
  return <WebView {...page} onCanGoBackChange={follow} allowsInlineMedia />;
}

UnconnectedWebViewSweepstakes.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => {
  const { getParam, goBack } = navigation;
  return {
    headerStyle: styles.header,
    headerLeft: <Balance />,
    headerTitle: <LogoTitle />,
    headerRight: <CloseButton onPress={getParam('onClose', () => goBack())} />,
  };
};

export const WebViewSweepstakesScreen = connect(null, mapDispatch)(UnconnectedWebViewSweepstakes);

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, borderBottomWidth: 0, backgroundColor: colors.white },
  points: { ...textStyles.title, marginLeft: 14 },
  unit: textStyles.caption,
});
