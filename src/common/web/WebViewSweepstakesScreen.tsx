import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { colors } from '#/foundation/colors';
import { getFormattedPoints } from '#/foundation/commonUtils';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { WebView } from '#/platform/webView';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { getRewardsAction } from '#/state/actions/rewards/rewards';
import { CloseButton } from '../buttons/CloseButton';
import { LogoTitle } from '../headers/LogoTitle';
import { HEADER_HEIGHT } from '../headers/navigatorConfig';
import { useBlockedBack } from '../hooks/useBlockedBack';
import { useWebPage } from './useWebPage';

const mapDispatch = { getRewards: () => getRewardsAction(false, false, true) };

type Props = ScreenProps & typeof mapDispatch;

/** The page of a sweepstakes game. What it cost or won shows in the rewards afterwards. */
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

  return <WebView {...page} allowsInlineMedia />;
}

UnconnectedWebViewSweepstakes.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => {
  const { getParam, goBack } = navigation;
  return {
    headerStyle: styles.header,
    headerLeft: (
      <Text style={styles.points}>
        {getFormattedPoints(getParam('availablePoints', 0))}
        <Text style={styles.unit}> PTS</Text>
      </Text>
    ),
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
