/*
 * Draws a checkbox for text message updates next to its wording and a link to the terms. The
 * parent owns the answer and changes it through onToggle, while the terms come from the
 * preferences in the store and open in a modal.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { InlineLink } from '#/common/buttons/InlineLink';
import { ImageCheckIcon } from '#/common/pictures/SelectionPicture';
import { getInAppDeliveryOptInDisclaimer, getTestID } from '#/foundation/commonUtils';
import { gap, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import { openModalAction } from '#/state/actions/app/modal';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

type Props = { isGiven: boolean; onToggle: () => void };

const CONSENT = 'I’d like to receive updates via text message for this order.';

/** Whether the customer hears of the order by text message, and on what terms. */
export function TextMessageConsent({ isGiven, onToggle }: Props) {
  const dispatch = useAppDispatch();
  const terms = useAppSelector(state => getInAppDeliveryOptInDisclaimer(state.session.preferences));
  // The keyboard goes first, because it may still be open from another field and would cover part
  // of the modal. Missing terms are passed on as undefined instead of null.
  function showTerms() {
    dismissKeyboard();
    dispatch(
      openModalAction(
        'CONFIRMATION_MODAL',
        { title: 'Messaging Terms', content: terms ?? undefined, closeText: 'Got It!', isConfirmationModal: false },
        { hasBlurredBackground: true },
      ),
    );
  }
  // The link lies outside the checkbox, so reading the terms doesn't change the answer. The box
  // carries the same sentence as its label, since a screen reader would otherwise meet a checkbox
  // without words.
  return (
    <View style={styles.row}>
      <Text style={styles.text}>
        {CONSENT}{' '}
        <InlineLink onPress={showTerms} testID={getTestID('view_terms')}>
          View Terms
        </InlineLink>
      </Text>
      <Pressable
        style={styles.box}
        accessibilityRole="checkbox"
        accessibilityLabel={CONSENT}
        aria-checked={isGiven}
        onPress={onToggle}
        testID={getTestID('receive_text_messages')}
      >
        <ImageCheckIcon isSelected={isGiven} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap },
  text: { ...textStyles.body, flex: 1 },
  box: { width: touchSize, height: touchSize, alignItems: 'flex-end', justifyContent: 'center' },
});
