import type { Ref } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DelayValue, MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { innerRadius } from '#/foundation/scale';
import type { Deed } from '#/state/actions/app/modal';
import { getPlaceholderImage, ImageWithPlaceholder } from '../pictures/ImageWithPlaceholder';
import { ConfirmationPicture } from './ConfirmationPicture';
import type { DialogHandle } from './dialogLayer';
import { DialogAnswers, DialogBody, DialogText, DialogTitle, MainAnswer, OtherAnswer } from './dialogParts';
import { SupportLine } from './SupportLine';
import { useDialogEnd, useOwnBack } from './useDialogEnd';
import { useDeed, useDialogHandle } from './useDialogHandle';

export type ConfirmationModalProps = {
  ref?: Ref<DialogHandle>;
  title?: string;
  content?: string;
  closeText?: string;
  dismissText?: string;
  /** A question has two answers, a notice one. */
  isConfirmationModal?: boolean;
  /** What follows the close, or the dismissal, once the dialog has gone. */
  action?: Deed;
  dismissAction?: Deed;
  /** Another dialog comes first: a function waits for it. */
  isTwoConsecutiveModal?: boolean;
  /** What the two buttons do at once. */
  onSuccessFunction?: () => void;
  onDismissFunction?: () => void;
  showImage?: string | null;
  imageBelowTitle?: boolean;
  customImageStyle?: StyleProp<ImageStyle>;
  imageUrl?: string;
  displayMode?: string;
  closeTextFlexSize?: number;
  dismissTextFlexSize?: number;
  displayRedButton?: boolean;
  displayDismissRedButton?: boolean;
  showHelpNumber?: boolean;
  contentTextStyle?: StyleProp<TextStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  closeButtonStyle?: StyleProp<ViewStyle>;
  /** Openers style the dismiss button under the name of the primary one. */
  primaryButtonStyle?: StyleProp<ViewStyle>;
  primaryButtonContentStyle?: StyleProp<TextStyle>;
  secondaryButtonContentStyle?: StyleProp<TextStyle>;
};

/** A question with two answers, or a notice with one button. */
export function ConfirmationModal(props: ConfirmationModalProps) {
  const { ref, title = '', content = '', action, dismissAction, isTwoConsecutiveModal = false } = props;
  const { showImage, imageBelowTitle = false, customImageStyle, imageUrl, showHelpNumber = false } = props;
  const perform = useDeed();
  const { dismiss } = useDialogEnd();
  useOwnBack(dismiss);
  useDialogHandle(ref, {
    onClose: () => {
      if (typeof action === 'function' && isTwoConsecutiveModal) setTimeout(action, DelayValue.ONE_SECOND);
      else perform(action);
    },
    onDismiss: () => perform(dismissAction),
  });

  const picture = showImage ? <ConfirmationPicture name={showImage} style={customImageStyle} /> : null;
  return (
    <>
      <DialogBody>
        {!imageBelowTitle && picture}
        <DialogTitle>{title}</DialogTitle>
        {imageBelowTitle && picture}
        {imageUrl ? (
          <View style={styles.remotePicture}>
            <ImageWithPlaceholder
              source={{ uri: imageUrl }}
              placeholderSource={getPlaceholderImage(imageUrl)}
              imageStyle={styles.image}
              resizeMode="contain"
            />
          </View>
        ) : null}
        <DialogText style={props.contentTextStyle}>{content}</DialogText>
        {showHelpNumber && <SupportLine />}
      </DialogBody>
      <Answers {...props} />
    </>
  );
}

function Answers(props: ConfirmationModalProps) {
  const { closeText = 'OK', dismissText = 'Cancel', isConfirmationModal = true, onSuccessFunction } = props;
  const { onDismissFunction, displayMode = MODAL_DISPLAY_MODE.HORIZONTAL, displayDismissRedButton = false } = props;
  const { closeTextFlexSize = 1, dismissTextFlexSize = 1 } = props;
  const end = useDialogEnd();
  const isRow = displayMode === MODAL_DISPLAY_MODE.HORIZONTAL;

  const close = () => {
    onSuccessFunction?.();
    end.close();
  };
  const dismiss = () => {
    onDismissFunction?.();
    end.dismiss();
  };

  const DismissButton = displayDismissRedButton ? MainAnswer : OtherAnswer;
  const wayOut = isConfirmationModal && (
    <DismissButton
      onPress={dismiss}
      style={[isRow && { flex: dismissTextFlexSize }, props.primaryButtonStyle]}
      contentStyle={props.primaryButtonContentStyle}
    >
      {dismissText}
    </DismissButton>
  );
  return (
    <DialogAnswers isRow={isRow} style={props.buttonContainerStyle}>
      {isRow && wayOut}
      <MainAnswer
        onPress={close}
        style={[isRow && { flex: closeTextFlexSize }, props.closeButtonStyle]}
        contentStyle={props.secondaryButtonContentStyle}
      >
        {closeText}
      </MainAnswer>
      {!isRow && wayOut}
    </DialogAnswers>
  );
}

const styles = StyleSheet.create({
  image: { height: '100%' },
  remotePicture: { width: '50%', aspectRatio: 8 / 5, marginTop: 12, borderRadius: innerRadius, overflow: 'hidden' },
});
