import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { isAction } from 'redux';
import { WebView } from '#/platform/webView';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { WEB_VIEW_SCREEN } from '#/state/analytics/vocabulary';
import { BackButton } from '../buttons/BackButton';
import { CloseButton } from '../buttons/CloseButton';
import { LogoTitle } from '../headers/LogoTitle';
import { type GoBackInPage, useWebPage } from './useWebPage';

/** The app's own browser, for help, terms and account pages. Some pages change what the app has to learn afterwards. */
export function WebViewScreen({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const [closingAction] = useState(() => navigation.getParam('closingAction'));
  useVisit(navigation, { end: () => isAction(closingAction) && dispatch(closingAction) });
  return <WebView {...useWebPage(navigation, WEB_VIEW_SCREEN)} />;
}

const leaveScreen: GoBackInPage = () => false;

WebViewScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => {
  const { getParam, navigate, goBack } = navigation;
  const close = () => (getParam('navigateToRegister', false) ? navigate(to('RegistrationStep3')) : goBack());
  return {
    headerLeft: getParam('shouldShowBackButton', false) && (
      <BackButton webViewNavigateBack={getParam('goBack', leaveScreen)} />
    ),
    headerTitle: <LogoTitle />,
    headerRight: !getParam('shouldHideCloseButton', false) && (
      <CloseButton appScreenName={WEB_VIEW_SCREEN} onPress={close} />
    ),
  };
};
