/*
 * Shows the ways to get an order as tiles and leads to the next step, either after a tap or
 * straight from a link. A tap marks its tile and starts a timer that navigates half a second
 * later, unless the screen is left first. A link arrives as the "from" parameter, is followed on
 * focus or when it changes in view, and is then emptied so that it works once. The preferences in
 * the store decide which tiles can be used, and they are asked for again at the first focus. The
 * header button and the back action both leave through useCloseStartOrder.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { CustomCell } from '#/common/cells/CustomCell';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { useNavigationPress } from '#/common/hooks/debounce';
import { useChange } from '#/common/hooks/useChange';
import { useOnce } from '#/common/hooks/useOnce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import {
  getInAppDeliveryDisabledText,
  getInStoreOrderingEnabled,
  getOrderCateringUrl,
  isInAppDeliveryEnabled,
} from '#/foundation/commonUtils';
import { BranchDeepLinks, DelayValue, DeliveryMethods, PROMOTIONAL_TEXT_KEYS } from '#/foundation/constants';
import { ErrorDisplayType } from '#/foundation/errors';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Navigation, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { getAppPreferenceAction } from '#/state/actions/session/appStart';
import { DELIVERY_OPTION_SCREEN, START_ORDER_SCREEN } from '#/state/analytics/screenNames';
import { trackStartOrderScreenView } from '#/state/analytics/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import cateringPicture from '../images/start-order/catering.png';
import deliveryPicture from '../images/start-order/delivery.png';
import storePicture from '../images/start-order/storePickup.png';
import { useCloseStartOrder } from './useCloseStartOrder';
import { useLocationDisclosure } from './useLocationDisclosure';
import { useStartOrder } from './useStartOrder';

/** The tile is seen chosen before the next screen comes. Whoever closes this one meanwhile is led nowhere. */
function useChoice(navigation: Navigation) {
  const [selectedDeliveryMethod, setSelected] = useState<DeliveryMethods>(DeliveryMethods.UNDEFINED);
  // Kept in a ref because the blur handler and the clean-up need the latest handle, and changing
  // it needn't draw the screen again.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Covers an unmount that no blur announced; otherwise the timer could still navigate from a
  // screen that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);
  useNavigationEvent(navigation, 'willBlur', () => clearTimeout(timer.current));
  // Waits for didBlur rather than willBlur, so the tile stays marked while the next screen moves
  // in and is clear when the customer returns.
  useNavigationEvent(navigation, 'didBlur', () => setSelected(DeliveryMethods.UNDEFINED));
  // Relies on useNavigationPress to drop a quick second tap. The ref holds one handle, so a second
  // timer would overwrite the first, which could then no longer be cancelled.
  const press = useNavigationPress((method: DeliveryMethods, goOn: () => void) => {
    setSelected(method);
    timer.current = setTimeout(goOn, DelayValue.HALF_SECOND);
  });
  return { selectedDeliveryMethod, setSelected, press };
}

/** Asks for the preferences, which decide what is offered, once for each time the screen is opened. */
function useFreshPreferences() {
  const dispatch = useAppDispatch();
  // Lasts as long as the screen stays mounted: the first focus asks and lowers the flag, later
  // ones ask nothing, and a new mount starts over.
  const shouldUpdatePreferences = useRef(true);
  return () => {
    if (shouldUpdatePreferences.current) dispatch(getAppPreferenceAction(true, false));
    shouldUpdatePreferences.current = false;
  };
}

/** Where every order begins: how the customer wants to get it. */
export function DeliveryOptionScreen({ navigation }: ScreenProps) {
  const preferences = useAppSelector(state => state.session.preferences);
  const messages = useAppSelector(state => state.dynamicContent.screenContent.screenMessagesContent);
  const { selectedDeliveryMethod, setSelected, press } = useChoice(navigation);
  const close = useCloseStartOrder();
  const start = useStartOrder(navigation, close);
  const refreshPreferences = useFreshPreferences();
  useLocationDisclosure();
  // Closes also from the screens above, if they have no answer of their own to "back".
  useScreenBack({ ...navigation, isFocused: () => true }, close);

  // One value governs the banner, the delivery tile and the delivery link, so the three agree in
  // every render.
  const isDeliveryEnabled = isInAppDeliveryEnabled(preferences);
  const disabledText = getInAppDeliveryDisabledText(preferences);
  const cateringLink = getOrderCateringUrl(preferences);
  // Gives undefined while the messages haven't been loaded or when none has this key, and the tile
  // then gets no extra content. Among several with the same key the first one counts.
  const promotion = (key: PROMOTIONAL_TEXT_KEYS) => messages?.find(message => message.key === key)?.value;
  // What the tiles have in common. The method is marked at once on a press, while goOn waits for
  // the timer in useChoice.
  const tile = (data: DeliveryMethods, goOn: () => void) => ({
    data,
    selected: selectedDeliveryMethod === data,
    hideCheckMarkIconOnSelection: true,
    onPress: () => press(data, goOn),
  });

  // Tied to the mount and not to focus, so coming back or receiving another link doesn't count as
  // a new visit.
  useOnce(() => {
    const altCustomerId = navigation.getParam<string | undefined>('altCustomerId', undefined);
    trackStartOrderScreenView({ alt_customer_id: altCustomerId, app_screen_view: START_ORDER_SCREEN });
  });

  const from = navigation.getParam<string>('from', '');
  // Goes on without the half second that a tap waits. A delivery link that comes while delivery is
  // off leads nowhere, but it is used up all the same.
  function followLink() {
    if (from === BranchDeepLinks.START_DELIVERY && isDeliveryEnabled) {
      setSelected(DeliveryMethods.IN_APP_DELIVERY);
      start.deliver();
    } else if (from === BranchDeepLinks.START_INSTORE) {
      setSelected(DeliveryMethods.IN_STORE_PICKUP);
      start.pickUp();
    }
    // Without this the next focus would follow the same link again. Emptying it changes "from"
    // once more, but an empty value matches neither branch and sets nothing, so the chain ends
    // there.
    if (from) navigation.setParams({ from: '' });
  }
  // The link is judged by the preferences of the current render, not by the reply to the request
  // sent just before it.
  useNavigationEvent(navigation, 'didFocus', () => {
    refreshPreferences();
    followLink();
  });
  // A link can come while the screen is in view.
  useChange(from, () => navigation.isFocused() && followLink());

  return (
    <ScrollView contentContainerStyle={styles.screen}>
      {!isDeliveryEnabled && Boolean(disabledText) && (
        <ErrorBanner error={{ displayType: ErrorDisplayType.BANNER, messageDescription: disabledText }} />
      )}
      <Text style={styles.title} accessibilityRole="header">
        Let’s start your order
      </Text>
      <CustomCell
        {...tile(DeliveryMethods.IN_STORE_PICKUP, start.pickUp)}
        title="Store Pick-up"
        description="Come in the store, Gorvane the Pickup Lane, or park for Curbside."
        extraContent={promotion(PROMOTIONAL_TEXT_KEYS.STOREPICKUP)}
        mainIconUrl={storePicture}
        disabled={!getInStoreOrderingEnabled(preferences)}
        testID="store_pickup_option"
      />
      <CustomCell
        {...tile(DeliveryMethods.IN_APP_DELIVERY, start.deliver)}
        title="Delivery*"
        description="Powered by DoorDash."
        extraContent={promotion(PROMOTIONAL_TEXT_KEYS.DELIVERY)}
        mainIconUrl={deliveryPicture}
        disabled={!isDeliveryEnabled}
        testID="delivery_option"
      />
      {cateringLink && (
        <CustomCell
          {...tile(DeliveryMethods.CATERING, () => start.cater(cateringLink))}
          title="Catering"
          description="Let us cater your next event!"
          extraContent={promotion(PROMOTIONAL_TEXT_KEYS.CATERING)}
          mainIconUrl={cateringPicture}
          optionalIconUrl="externalLink"
          testID="catering_option"
        />
      )}
      <Text style={styles.fees}>*Delivery and service fees apply for delivery orders; see details at checkout.</Text>
    </ScrollView>
  );
}

/**
 * A component of its own, because the closing function comes from a hook and the static
 * navigationOptions below can't call one.
 */
function LeaveButton() {
  return <CloseButton appScreenName={DELIVERY_OPTION_SCREEN} onPress={useCloseStartOrder()} />;
}

DeliveryOptionScreen.navigationOptions = { title: 'Start Order', headerRight: <LeaveButton /> };

/**
 * flexGrow lets short content fill the window, and the automatic top margin then pushes the note
 * on fees to the bottom. When the tiles need more room, the page scrolls and the note follows the
 * last of them.
 */
const styles = StyleSheet.create({
  screen: { flexGrow: 1, gap, paddingBottom: 24 },
  title: { ...textStyles.title, marginTop: 24, marginBottom: 8, marginHorizontal: sideMargin },
  fees: { ...textStyles.note, marginTop: 'auto', marginHorizontal: sideMargin, paddingTop: 16 },
});
