/*
 * Lets the customer pick one of the ways in which the store hands over orders and carries the pick
 * into the order setup. The store's details are loaded when the screen gets the focus, and the
 * options are worked out from them and from the current order. A tap is held in the screen's own
 * state until Next dispatches it. Leaving by the header button or by the back handler clears the
 * loaded details before going back.
 */
import { useState } from 'react';
import { type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { CustomCell } from '#/common/cells/CustomCell';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { getDeliveryTypeImage } from '#/foundation/commonUtils';
import { DeliveryMethods } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { getStoreDeliveryType, getStorePickupHours } from '#/foundation/orderingHelpers';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getWayNames } from '#/foundation/wayNames';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { isTaxKnown } from '#/state/actions/bag/orderRecord';
import {
  OrderConfigurationFlow,
  setOrderConfigurationAction,
  setTemporaryOrderDeliveryMethodAction,
  setTemporaryOrderStoreAction,
} from '#/state/actions/bag/orderSetup';
import { clearLoadScheduleAction } from '#/state/actions/checkout/pickupSchedule';
import { clearStoreDetailAction, getStoreDeliveryDetailsAction } from '#/state/actions/stores/storeDetails';
import { getPickupMethod, trackDeliveryTypePress, trackGorvanePickupTap } from '#/state/analytics/pickup';
import { ORDER_STORE_PICKUP_CHECKOUT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const { GORVANE, IN_STORE_PICKUP, CURBSIDE, WALK_UP_WINDOW } = DeliveryMethods;

type Option = {
  method: DeliveryMethods;
  description: string;
};

/**
 * The order here is the order on the screen, whatever order the store's answer has.
 */
const OPTIONS: readonly Option[] = [
  {
    method: GORVANE,
    description: 'Pull into the Gorvane Pickup Lane and we’ll give you your order',
  },
  {
    method: IN_STORE_PICKUP,
    description: 'Come in, grab additional items and pay how you wanna',
  },
  {
    method: CURBSIDE,
    description: 'Park or pump - stay with your car we’ll bring it to you',
  },
  {
    method: WALK_UP_WINDOW,
    description: 'Head to the window for the hand off and be on your way',
  },
];

const pictureOf = (method: DeliveryMethods): ImageSourcePropType => getDeliveryTypeImage(method);

/** The ways that the store offers. All but the counter want the order paid in the app, and that wants its tax. */
function useOptions() {
  const options = useAppSelector(state => state.storeDetails.deliveryOptions);
  const timeZone = useAppSelector(state => state.orderingSummary.selectedStore?.timeZone);
  const canPayInApp = useAppSelector(state => isTaxKnown(state.currentOrder.currentOrder));
  // One pass both drops and extends: a way that isn't offered gives [] and vanishes, an offered
  // one gets its hours and isOff. If a store offers the counter and curbside while the tax is
  // unknown, two rows come out: the counter with isOff false, curbside with isOff true.
  return OPTIONS.flatMap(option => {
    const offered = getStoreDeliveryType(option.method, options);
    if (!offered) return [];
    const hours = getStorePickupHours(option.method, offered, timeZone);
    return { ...option, hours, isOff: !canPayInApp && option.method !== IN_STORE_PICKUP };
  });
}

/**
 * Gives back a function because hooks can't be called in a press handler. The step back is passed
 * in, so that the header button and the back handler share the clearing and its place before the
 * step.
 */
function useLeave() {
  const dispatch = useAppDispatch();
  return (goBack: () => void) => {
    dispatch(clearStoreDetailAction());
    goBack();
  };
}

const TITLE = 'Select Pickup Option';

/** Where the customer collects the order: the first step of checkout. */
export function OrderStorePickupCheckoutScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { deliveryMethod: usual, orderSelectedStore: store } = useAppSelector(state => state.orderSetup);
  const { isLoading, error, deliveryOptions } = useAppSelector(state => state.storeDetails);
  const options = useOptions();
  // Undefined until the first tap; until then the usual method is the one preselected.
  const [picked, setPicked] = useState<DeliveryMethods>();
  const leave = useLeave();
  useScreenBack(navigation, () => leave(() => navigation.goBack()));

  const load = () => {
    // Without a selected store nothing is asked for, and the retry buttons, which call this too,
    // do nothing either.
    if (store) dispatch(getStoreDeliveryDetailsAction(store.storeNumber));
  };
  // Tied to the focus and not to the mount, as a screen can stay mounted under the next ones.
  // Coming back from a later step thus loads the ways anew.
  useNavigationEvent(navigation, 'willFocus', () => {
    dispatch(clearLoadScheduleAction());
    load();
  });

  // Looked up on each render, so a pick that is no longer offered or has been turned off stops
  // counting. If the usual method is curbside, nothing is picked and the tax is unknown, curbside
  // is off, the search gives undefined and the footer asks for a choice. A pick that has dropped
  // out isn't replaced by the usual method.
  const selected = options.find(({ method, isOff }) => method === (picked ?? usual) && !isOff);

  // Only marks the way on the screen; the order setup isn't touched before goOn.
  function choose(method: DeliveryMethods) {
    if (method === GORVANE) trackGorvanePickupTap();
    setPicked(method);
  }

  // Does nothing without a valid choice. The configuration action carries just the flow, so the
  // store and the method are dispatched ahead of it.
  function goOn() {
    if (!selected) return;
    const { method } = selected;
    trackDeliveryTypePress(method, {
      pickup_method: getPickupMethod(method),
      app_screen_view: ORDER_STORE_PICKUP_CHECKOUT_SCREEN,
    });
    dispatch(setTemporaryOrderStoreAction(store));
    dispatch(setTemporaryOrderDeliveryMethodAction(method));
    dispatch(setOrderConfigurationAction(OrderConfigurationFlow.CHECKOUT));
  }

  // Only an error with a displayType is handed on to the face. Another kind becomes null here, yet
  // the face still appears, since its condition tests the error itself.
  const failure = error && ('displayType' in error ? error : null);
  return (
    <PageArea
      isLoading={isLoading}
      face={
        // After a failure what is known may be another store's; an answer without a list says nothing of this one.
        error || !deliveryOptions ? (
          <FailedFace title="We couldn’t load the ways to pick up" error={failure} onRetry={load} />
        ) : (
          options.length === 0 && (
            <PageFace
              picture="store"
              title="No pickup right now"
              text="This store takes no orders at the moment. Your bag is safe."
              button={{ text: 'Try Again', onPress: load, testID: 'try_again_bttn' }}
            />
          )
        )
      }
    >
      <View style={flex1}>
        <ScrollView contentContainerStyle={styles.list}>
          <View style={styles.options} role="radiogroup" accessibilityLabel={TITLE}>
            {options.map(({ method, description, hours, isOff }) => (
              <CustomCell
                key={method}
                title={getWayNames(method).title}
                description={description}
                description2={hours}
                mainIconUrl={pictureOf(method)}
                selected={method === selected?.method}
                disabled={isOff}
                data={method}
                onPress={choose}
              />
            ))}
          </View>
          {options.some(({ isOff }) => isOff) && (
            <Text style={styles.note}>
              This order can’t be paid in the app right now, so it has to be picked up and paid in the store.
            </Text>
          )}
        </ScrollView>
        <PageFooter
          main={{ text: 'Next', onPress: goOn, testID: 'pickup_option_next_bttn' }}
          whyOff={!selected && 'Choose how you’d like to pick up.'}
        />
      </View>
    </PageArea>
  );
}

/**
 * A component of its own because navigationOptions is a plain function, in which useLeave, a hook,
 * couldn't be called.
 */
function LeaveButton({ navigation }: ScreenProps) {
  const leave = useLeave();
  return <BackButton onPress={() => leave(() => navigation.goBack())} />;
}

OrderStorePickupCheckoutScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerLeft: <LeaveButton navigation={navigation} />,
  headerTitle: <ToolbarTitle>{TITLE}</ToolbarTitle>,
});

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap, paddingVertical: 20 },
  options: { gap },
  note: { ...textStyles.small, marginHorizontal: sideMargin, textAlign: 'center' },
});
