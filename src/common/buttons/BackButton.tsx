import type { StyleProp, ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { backAction } from '#/router/actions';
import { trackBackButtonPress } from '#/state/analytics/interactions';
import { HeaderControl } from '../headers/HeaderControl';
import { Picture, type PictureSource } from '../pictures/Picture';

type Props = {
  goBack: () => void;
  /** Takes the place of going back. */
  onPress?: () => void;
  /** Runs before going back. */
  extendBackButtonPress?: () => void;
  /** Goes one page back in a web view; false when there is none. */
  webViewNavigateBack?: () => boolean;
  appScreenName?: string;
  source?: PictureSource;
  style?: StyleProp<ViewStyle>;
};

export function UnconnectedBackButton(props: Props) {
  const { goBack, onPress, extendBackButtonPress, webViewNavigateBack, appScreenName, source = 'back', style } = props;

  const press = () => {
    if (appScreenName) trackBackButtonPress(appScreenName);
    if (onPress) return onPress();
    if (extendBackButtonPress) {
      extendBackButtonPress();
      return goBack();
    }
    if (!webViewNavigateBack) return goBack();
    // The web view has to be done with the press before its screen goes.
    if (!webViewNavigateBack()) setTimeout(goBack, 0);
  };

  return (
    <HeaderControl name="Back" onPress={press} testID="back_button" style={style}>
      <Picture source={source} size={24} />
    </HeaderControl>
  );
}

export const goBackInStack = { goBack: () => backAction(null) };

export const BackButton = connect(null, goBackInStack)(UnconnectedBackButton);
