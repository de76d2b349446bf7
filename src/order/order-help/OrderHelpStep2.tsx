/*
 * Takes the customer's comment and sends the request for help, the last step before the result is
 * shown. Order, category and chosen items arrive in the route's params; the comment alone is kept
 * here. Submit closes the keyboard, reports the tap and then dispatches the request, while the
 * loading flag of the actioned order tells the page that it is under way. The comment may be left
 * empty, as nothing here demands one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageArea } from '#/common/faces/PageArea';
import { PageFooter } from '#/common/faces/PageFooter';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { KeyboardSpacer } from '#/common/fields/KeyboardSpacer';
import { LengthNote } from '#/common/forms/LengthNote';
import { useNavigationPress } from '#/common/hooks/debounce';
import { useOnce } from '#/common/hooks/useOnce';
import { colors } from '#/foundation/colors';
import { flex1 } from '#/foundation/layout';
import { gap, innerRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextInput } from '#/foundation/TextInput';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { orderHelpRequestAction } from '#/state/actions/bag/order';
import { trackButtonTap, trackComponentView } from '#/state/analytics/interactions';
import { trackFocusOrderHelpTextBox } from '#/state/analytics/pickup';
import { EventHeaderTags, ORDER_HELP_FORM, ORDER_HELP_STEP2_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { HelpHeading, orderHelpHeader } from './HelpHeading';
import { getHelpParams } from './helpParams';

/**
 * One limit for the field and for the note below it, so that the count shown and the length
 * accepted agree.
 */
const MOST_LETTERS = 240;
/**
 * What both reports of this screen have in common. It is spread into them first, and each adds its
 * own component.
 */
const onScreen = { app_screen_view: ORDER_HELP_STEP2_SCREEN, custom_screen_name: ORDER_HELP_FORM };

/** The customer's own words, and the end of the form. They stay while it is sent, and when that fails. */
export function OrderHelpStep2Screen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Follows the order that is being acted on, not the current order that the earlier steps show.
  const isSending = useAppSelector(state => state.actionedOrder.isLoading);
  const [description, setDescription] = useState('');
  const { orderId, orderDate, transactionIdToDisplay, selectedCategory, refundRequestedMenuItem } =
    getHelpParams(navigation);
  // Used as the heading, in the report of the tap and in the request. Without a category it is an
  // empty text, and the comment field isn't drawn either.
  const requestTypeTitle = selectedCategory?.requestTypeTitle ?? '';

  // The description reported here also serves as the field's placeholder, so it tells which prompt
  // the customer saw.
  useOnce(() =>
    trackComponentView({
      ...onScreen,
      component_type: EventHeaderTags.FORM,
      component_label: ORDER_HELP_FORM,
      component_value: selectedCategory?.requestTypeDescription ?? '',
    }),
  );
  useNavigationEvent(navigation, 'willBlur', dismissKeyboard);

  // Reads the comment as it stands at the press. Spaces and line breaks around it are cut off here
  // and not while typing, where they would vanish under the customer's fingers: "  cold fries " is
  // sent as "cold fries". The length note counts the text before that.
  const orderHelpRequest = useNavigationPress(() => {
    // A request has to belong to an order, so without an id nothing is dispatched. The test also
    // gives the action an orderId that can't be undefined.
    if (!orderId) return;
    dispatch(
      orderHelpRequestAction({
        orderId,
        requestCategory: selectedCategory?.requestTypeId,
        requestDescription: description.trim(),
        requestTypeTitle,
        refundRequestedMenuItem,
      }),
    );
  });
  // The keyboard goes first, so that it doesn't cover the page while the request runs. The report
  // stands outside the wrapped function and doesn't depend on whether a request is sent.
  const submit = () => {
    dismissKeyboard();
    trackButtonTap({
      ...onScreen,
      component_type: EventHeaderTags.BUTTON,
      component_label: 'submit help form',
      component_value: requestTypeTitle,
    });
    orderHelpRequest();
  };

  // The footer stands outside the scrolling part, so Submit stays in view with a long comment. The
  // spacer comes last in the column, below the button.
  return (
    <PageArea isLoading={isSending}>
      <CustomKeyboardAwareScrollView style={flex1} contentContainerStyle={styles.page}>
        <HelpHeading title={requestTypeTitle} number={transactionIdToDisplay} date={orderDate} />
        {selectedCategory && (
          <View style={styles.comment}>
            <Text style={textStyles.heading}>Additional Comments:</Text>
            <TextInput
              style={styles.field}
              accessibilityLabel="Additional Comments"
              value={description}
              onChangeText={setDescription}
              onFocus={trackFocusOrderHelpTextBox}
              placeholder={selectedCategory.requestTypeDescription ?? undefined}
              placeholderTextColor={colors.gray}
              multiline
              maxLength={MOST_LETTERS}
              textAlignVertical="top"
              testID="order_help_comment_field"
            />
            <LengthNote text={description} longest={MOST_LETTERS} />
          </View>
        )}
      </CustomKeyboardAwareScrollView>
      <PageFooter main={{ text: 'Submit Order Help Request', onPress: submit, testID: 'submit_order_help_bttn' }} />
      <KeyboardSpacer />
    </PageArea>
  );
}

OrderHelpStep2Screen.navigationOptions = orderHelpHeader;

/**
 * The field's least height is five lines of text, plus 24 for the padding of 12 above and below,
 * plus 2 for the two borders. With a line height of 20 that would be 100 + 24 + 2 = 126. Whoever
 * changes the padding or the border has to change these numbers too, or fewer than five lines will
 * fit.
 */
const styles = StyleSheet.create({
  page: { gap: 20, padding: sideMargin },
  comment: { gap },
  field: {
    ...textStyles.body,
    minHeight: 5 * textStyles.body.lineHeight + 24 + 2,
    padding: 12,
    borderWidth: 1,
    borderRadius: innerRadius,
    borderColor: colors.boulder,
    backgroundColor: colors.white,
  },
});
