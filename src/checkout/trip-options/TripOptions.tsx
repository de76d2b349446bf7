import { useState } from 'react';
import { type ImageSourcePropType, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useLeadingEdge } from '#/common/hooks/debounce';
import { useOnce } from '#/common/hooks/useOnce';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { LocalImage } from '#/common/pictures/LocalImage';
import { colors } from '#/foundation/colors';
import { getPaymentMethodText, getTestID } from '#/foundation/commonUtils';
import { DefaultTripOptions, DelayValue } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { setCurbsideAction } from '#/state/actions/bag/order';
import type { ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';
import { DeliverySegmentOptions, STEP_CURBSIDE_TRIP_OPTIONS_SELECTION } from '#/state/analytics/customerData';
import { segmentCheckoutStepCompleted, segmentCheckoutStepViewed } from '#/state/analytics/customerDataOrder';
import { trackNextPress } from '#/state/analytics/interactions';
import { trackToggleCurbsideTripOption } from '#/state/analytics/pickup';
import { TRIP_OPTION_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import furryFriend from '../../images/checkout/furryFriend.png';
import littleOne from '../../images/checkout/littleOne.png';
import { getTimeLabel } from '../getTimeLabel';
import { openReviewAction } from '../openReview';
import { RewardBanner } from '../review-order/RewardBanner';

const { FurryFriends, LittleOnes } = DefaultTripOptions;

type TripOption = { title: string; label: string; text: string; picture: ImageSourcePropType };

/** In the order in which the store reads them. */
const OPTIONS: readonly TripOption[] = [
  {
    title: FurryFriends,
    label: 'furry friends',
    text: 'Let us know if there are pets on board!',
    picture: furryFriend,
  },
  { title: LittleOnes, label: 'little ones', text: 'We’ll be quiet so we don’t wake anyone!', picture: littleOne },
];

type ToggleProps = TripOption & { isActive: boolean; onPress: () => void };

const TripOptionToggle = ({ title, text, picture, isActive, onPress }: ToggleProps) => (
  <Pressable
    style={styles.option}
    accessibilityRole="checkbox"
    accessibilityLabel={`${title}, ${text}`}
    aria-checked={isActive}
    onPress={onPress}
    testID={getTestID(`${title}_btn`)}
  >
    <LocalImage source={picture} style={styles.picture} aria-hidden />
    <View style={flex1}>
      <Text style={textStyles.heading}>{title}</Text>
      <Text style={textStyles.small}>{text}</Text>
    </View>
    <CheckIcon isSelected={isActive} />
  </Pressable>
);

const stepOf = (storeNumber?: string | number | null, orderId?: string | number | null) => ({
  fulfillmentMethod: DeliverySegmentOptions.CURBSIDE,
  storeNumber: storeNumber ?? undefined,
  orderId: orderId ?? undefined,
  step: STEP_CURBSIDE_TRIP_OPTIONS_SELECTION,
  screen: TRIP_OPTION_SCREEN,
});

/** What the store should know before it comes to the car. */
export function TripOptionsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const storeId = useAppSelector(state => state.orderingSummary.selectedStore?.storeId);
  const known = useAppSelector(state => state.actionedOrder.curbsideOptions?.tripOptions);
  const [chosen = known ?? [], setChosen] = useState<readonly string[]>();
  const config = navigation.getParam<ReviewOrderConfig | undefined>('config', undefined);

  useOnce(() => segmentCheckoutStepViewed(stepOf(order.storeNumber, order.orderId)));
  useNavigationEvent(navigation, 'didFocus', () => {
    if (!config) navigation.goBack();
  });

  function toggle({ title, label }: TripOption) {
    const isOn = !chosen.includes(title);
    trackToggleCurbsideTripOption(label, isOn);
    setChosen(isOn ? [...chosen, title] : chosen.filter(other => other !== title));
  }

  const goOn = useLeadingEdge(() => {
    if (!config) return;
    const tripOptions = OPTIONS.map(({ title }) => title).filter(title => chosen.includes(title));
    trackNextPress({ app_screen_view: TRIP_OPTION_SCREEN });
    segmentCheckoutStepCompleted(stepOf(storeId, order.orderId), {
      paymentMethod: getPaymentMethodText(config.paymentType),
      timeOfDay: getTimeLabel(config),
    });
    dispatch(setCurbsideAction({ tripOptions }));
    dispatch(openReviewAction(order, config));
  }, DelayValue.TWO_SECOND);

  return (
    <View style={flex1}>
      <ScrollView contentContainerStyle={styles.page}>
        <RewardBanner />
        <Text style={styles.title} accessibilityRole="header">
          Customize Your Experience:
        </Text>
        {OPTIONS.map(option => (
          <TripOptionToggle
            key={option.title}
            {...option}
            isActive={chosen.includes(option.title)}
            onPress={() => toggle(option)}
          />
        ))}
      </ScrollView>
      <PageFooter main={{ text: 'Next', onPress: goOn, testID: 'trip_options_next_bttn' }}>
        <Text style={styles.reminder}>
          <Text style={styles.strong}>Don’t forget to bring your phone</Text>
          {'\nwith you when you pick up!'}
        </Text>
      </PageFooter>
    </View>
  );
}

TripOptionsScreen.navigationOptions = {
  headerLeft: <BackButton />,
  headerTitle: <ToolbarTitle>Trip Options</ToolbarTitle>,
} satisfies ScreenOptions;

const PICTURE = 52;

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap, paddingBottom: 20 },
  title: { ...textStyles.title, marginTop: 24, marginBottom: 4, marginHorizontal: sideMargin },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: sideMargin,
    padding: 16,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  picture: { width: PICTURE, height: PICTURE },
  reminder: { ...textStyles.small, textAlign: 'center' },
  strong: { ...textStyles.heading, textAlign: 'center' },
});
