/*
 * Shows how a request for help ended, going by the success flag in the route's params. The same
 * flag picks the page, the outcome told to analytics and whether the header has a way back.
 * Success ends in thanks and an OK button; failure gives a message, chosen by the error in the
 * params, and a link to a feedback page. OK and the header's close button leave by the same
 * function.
 */
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { TextButton } from '#/common/buttons/TextButton';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { useOnce } from '#/common/hooks/useOnce';
import { isRecord, webPage } from '#/foundation/commonUtils';
import { MenuDefaultLink } from '#/foundation/constants';
import { duplicateOrderHelpError, ErrorMapping } from '#/foundation/errors';
import { flex1 } from '#/foundation/layout';
import { sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import { showMenuPageAction } from '#/state/actions/app/navigation';
import { trackButtonTap, trackComponentView } from '#/state/analytics/interactions';
import {
  EventHeaderTags,
  ORDER_HELP_FORM_FAILURE,
  ORDER_HELP_FORM_SUCCESS,
  ORDER_HELP_SUCCESS_SCREEN,
} from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import { orderHelpHeader } from './HelpHeading';

const THANKS =
  'Order help issues may take up to 7 business days to be resolved, however, most issues are resolved within 24-48 hours. In addition, refunds can take up to 14 business days to reflect in your account.\n\nYou can monitor the status of your submission within the Delivery Order Support section of the app.';

/**
 * Without the param the request counts as failed, so whoever opens this page after a success has
 * to say so. The screen and its header options both ask here and so can't disagree.
 */
const isSuccess = ({ getParam }: Navigation) => getParam('success', false);

/** To where the request can be followed, wherever it was begun. */
const close = ({ dispatch }: Navigation) => dispatch(showMenuPageAction('OrderSupport'));

/**
 * Two messages are possible. A request that was already made gets the clock and its own text,
 * without the advice to try again, since another try would be a duplicate too.
 */
function Failure({ navigation }: ScreenProps) {
  const { externalFeedbackPageLink } = useAppSelector(state => state.session.links);
  const error = navigation.getParam('error');
  // The param can be anything or nothing at all. isRecord has to come first, because reading a
  // property of undefined would throw.
  const isDuplicate = isRecord(error) && error.error === ErrorMapping.DUPLICATE_ORDER_HELP_REQUEST;
  // The link from the session goes first. With || an empty one also gives way to the default, so
  // the button has somewhere to lead before the links are there.
  const url = externalFeedbackPageLink || MenuDefaultLink.EXTERNAL_FEEDBACK_PAGELINK;
  const openFeedback = () => navigation.navigate(webPage(url, { shouldShowBackButton: false }));
  return (
    <>
      {isDuplicate ? (
        <PageFace picture="clock" title={duplicateOrderHelpError.description ?? ''} />
      ) : (
        <PageFace
          picture="warning"
          title="We're sorry, there was a problem sending your feedback."
          text="Please try again!"
        />
      )}
      <TextButton style={styles.feedback} contentStyle={textStyles.small} onPress={openFeedback}>
        If problem persists, please try <Text style={styles.link}>Feedback form.</Text>
      </TextButton>
    </>
  );
}

/** What became of a call for help. After a failure the way back leads to the form, as it was filled in. */
export function OrderHelpConfirmationScreen({ navigation }: ScreenProps) {
  const hasArrived = isSuccess(navigation);
  // A missing category becomes an empty text; String alone would turn it into the word
  // "undefined". A number such as 12 is reported as "12".
  const requestCategory = String(navigation.getParam('requestCategory') ?? '');

  useOnce(() => {
    // The outcome stands in the report twice, as the screen's name and as the label, so both
    // fields have to change together.
    const outcome = hasArrived ? ORDER_HELP_FORM_SUCCESS : ORDER_HELP_FORM_FAILURE;
    trackComponentView({
      app_screen_view: ORDER_HELP_SUCCESS_SCREEN,
      component_type: EventHeaderTags.SCREEN,
      custom_screen_name: outcome,
      component_label: outcome,
      component_value: requestCategory,
    });
  });

  // The tap is reported before the page is left. The constant for success is right without a test,
  // because the button is drawn in that case alone.
  const confirm = () => {
    trackButtonTap({
      app_screen_view: ORDER_HELP_SUCCESS_SCREEN,
      custom_screen_name: ORDER_HELP_FORM_SUCCESS,
      component_type: EventHeaderTags.BUTTON,
      component_label: 'ok',
      component_value: requestCategory,
    });
    close(navigation);
  };
  // A failure has no footer: the way on is the header's back button, its close button or the
  // feedback link.
  if (!hasArrived) return <PageArea isLoading={false} face={<Failure navigation={navigation} />} />;
  return (
    <View style={flex1}>
      <PageArea
        isLoading={false}
        face={<PageFace picture="done" title="Thank you for submitting your Order Help Request." text={THANKS} />}
      />
      <PageFooter main={{ text: 'OK', onPress: confirm, testID: 'ok_bttn' }} />
    </View>
  );
}

// The order of the spreads counts. After a success the null replaces the back button from the
// shared header, so the form that was sent can't be reached again from there. After a failure,
// spreading false adds nothing and the back button stays. The close button is there in both cases.
OrderHelpConfirmationScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  ...orderHelpHeader,
  ...(isSuccess(navigation) && { headerLeft: null }),
  headerRight: <CloseButton appScreenName={ORDER_HELP_SUCCESS_SCREEN} onPress={() => close(navigation)} />,
});

const styles = StyleSheet.create({
  feedback: { minHeight: touchSize, marginHorizontal: sideMargin, marginBottom: 32 },
  link: { textDecorationLine: 'underline' },
});
