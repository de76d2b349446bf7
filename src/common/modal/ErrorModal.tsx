/*
 * Shows a failure with a title, a description and one button, and reports it to analytics. The
 * view is reported on mount, the close when the button is pressed. The press only dispatches
 * closeModalAction; the opener's confirmAction is left to the onClose handler. One error code adds
 * a phone number to the description that can be tapped to call.
 */
import { type Ref, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { getContactCenterPhoneNumber } from '#/foundation/commonUtils';
import { ErrorMapping } from '#/foundation/errors';
import { formatContactCenterPhoneNumber } from '#/foundation/formatters';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Deed } from '#/state/actions/app/modal';
import { closeModalAction } from '#/state/actions/app/modal';
import { segmentLogErrorViewed } from '#/state/analytics/customerDataEvents';
import { trackErrorModalClose, trackErrorModalView } from '#/state/analytics/interactions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useBlockedBack } from '../hooks/useBlockedBack';
import { callPhoneNumber } from '../stores/phoneCalls';
import type { DialogHandle } from './dialogLayer';
import { DIALOG_NAME_ID, DialogAnswers, DialogBody, DialogText, DialogTitle, MainAnswer } from './dialogParts';
import { useDeed, useDialogHandle } from './useDialogHandle';

/** The order could not be paid by this card; the description ends in an invitation to call. */
const CARD_NOT_ALLOWED = 'OE032';

type Props = {
  ref?: Ref<DialogHandle>;
  title?: string;
  description?: string;
  confirmText?: string;
  confirmAction?: Deed;
  errorCode?: string;
  disableAndroidHardwarePress?: boolean;
};

/**
 * Renders nothing when the preferences yield no number. It is text nested in the description, so
 * the number runs on from the last words there.
 */
function SupportNumber() {
  const number = getContactCenterPhoneNumber(useAppSelector(state => state.session.preferences));
  if (!number) return null;
  return (
    <Text style={styles.link} accessibilityRole="link" onPress={() => callPhoneNumber(number)}>
      {formatContactCenterPhoneNumber(number)}
    </Text>
  );
}

/** Tells the customers of a signed-in session from others, who are not counted. */
function useErrorView(errorCode: string) {
  const isLoggedIn = useAppSelector(state => state.session.authorized);
  // The ref keeps the values of the first render, and the effect with its empty list reads those.
  // Signing in while the dialog is open therefore adds no report.
  const seen = useRef({ isLoggedIn, errorCode });
  useEffect(() => {
    const { isLoggedIn: isCounted, errorCode: code } = seen.current;
    // The second report starts once the promise of the first has resolved.
    if (isCounted) trackErrorModalView(code).then(() => segmentLogErrorViewed(code));
  }, []);
}

/** Every failure that the customer is to know of ends here. */
export function ErrorModal(props: Props) {
  // Defaults replace undefined only. A title of '' stays empty, and the heading is then left out
  // instead of reading "Something Went Wrong".
  const { ref, title = 'Something Went Wrong', confirmText = 'OK', confirmAction, errorCode } = props;
  const {
    description = 'We’re sorry, but there is an application error. Please try again, or contact us for assistance.',
    disableAndroidHardwarePress = false,
  } = props;
  const dispatch = useAppDispatch();
  const perform = useDeed();
  useDialogHandle(ref, { onClose: () => perform(confirmAction) });
  useErrorView(errorCode || ErrorMapping.UNKNOWN_ERROR);
  useBlockedBack(disableAndroidHardwarePress);

  const confirm = () => {
    trackErrorModalClose(errorCode);
    dispatch(closeModalAction());
  };

  // When the title is empty, the description takes DIALOG_NAME_ID in its place, so the dialog
  // still has a name. With a title it must not, or the id would occur twice.
  return (
    <>
      <DialogBody>
        {title ? <DialogTitle>{title}</DialogTitle> : null}
        <DialogText id={title ? undefined : DIALOG_NAME_ID}>
          {description}
          {errorCode === CARD_NOT_ALLOWED && <SupportNumber />}
        </DialogText>
      </DialogBody>
      <DialogAnswers>
        <MainAnswer onPress={confirm} testID="ok_bttn">
          {confirmText}
        </MainAnswer>
        {errorCode ? <Text style={styles.code}>Error Code: {errorCode}</Text> : null}
      </DialogAnswers>
    </>
  );
}

const styles = StyleSheet.create({
  link: { color: colors.blueLagoon, textDecorationLine: 'underline' },
  code: { ...textStyles.caption, textAlign: 'center' },
});
