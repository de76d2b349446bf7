import type { StyleProp, ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import type { AppAction } from '#/state/actions';
import { trackCloseButtonPress } from '#/state/analytics/interactions';
import { HeaderControl } from '../headers/HeaderControl';
import { Picture, type PictureSource } from '../pictures/Picture';
import { goBackInStack } from './BackButton';

type Props = {
  goBack: () => void;
  openConfirmationModal: (action: AppAction) => void;
  onPress?: () => void;
  /** Asks the customer first, in place of closing. */
  confirmationModal?: AppAction;
  appScreenName?: string;
  source?: PictureSource;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function CloseBackButton(props: Props) {
  const { goBack, openConfirmationModal, onPress, confirmationModal, appScreenName, source = 'close' } = props;

  const press = () => {
    if (appScreenName) trackCloseButtonPress(appScreenName);
    if (confirmationModal) return openConfirmationModal(confirmationModal);
    return onPress ? onPress() : goBack();
  };

  return (
    <HeaderControl name="Close" onPress={press} testID={props.testID ?? 'close_button'} style={props.style}>
      <Picture source={source} size={24} />
    </HeaderControl>
  );
}

const mapDispatch = { ...goBackInStack, openConfirmationModal: (action: AppAction) => action };

export const CloseButton = connect(null, mapDispatch)(CloseBackButton);
