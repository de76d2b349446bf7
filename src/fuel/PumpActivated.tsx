/*
 * Tells the customer what to do at a pump that has just been activated, with other steps where an
 * attendant does the fueling. The page ends in one of two ways: the customer closes it, which
 * records the tap and resets the fuel flow, or its time runs out. The second way is watched by a
 * timer and by the clock, and each of them leaves only while the page is in focus.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PageFooter } from '#/common/faces/PageFooter';
import { RedBand } from '#/common/headers/RedBand';
import { useChange } from '#/common/hooks/useChange';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { useStable } from '#/common/hooks/useStable';
import { useTimers } from '#/common/hooks/useTimers';
import { ApplicationAdView } from '#/common/pictures/ApplicationAd';
import { FUEL_ACTIVATION_SCREEN_DEFAULT_TIMEOUT, RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { trueNow } from '#/foundation/phoneClock';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Navigation, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { toTabs } from '#/state/actions/app/navigation';
import { resetFuelFlowAction } from '#/state/actions/fuel/fuel';
import { trackFuelComponentTap, trackGotItButtonTapFuelPumpActivatedSuccess } from '#/state/analytics/fuel';
import {
  EventHeaderTags,
  FUEL_PUMP_ACTIVATED_NJ_SCREEN,
  FUEL_PUMP_ACTIVATED_SCREEN,
  FUEL_SELECT_GRADE_BEGIN,
  FUEL_SELECT_GRADE_BEGIN_NJ,
} from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { type Step, Steps } from './Steps';

/** Where the customer holds the nozzle. */
const selfServe: readonly Step[] = [
  { icon: 'fuel', text: 'Lift the nozzle from the fuel pump.' },
  { icon: 'list', text: 'Select your fuel grade.' },
  { icon: 'clock', text: 'Begin fueling in the next 3 minutes.' },
];

/** Where the law leaves that to an attendant. */
const attended: readonly Step[] = [
  { icon: 'user', text: 'Let the Ruvo Associate know you have authorized the pump in app.' },
  { icon: 'fuel', text: 'Select your fuel grade and the Associate will begin fueling.' },
  {
    icon: 'receipt',
    text: 'When your transaction is done, let the Associate know if you’d like a receipt.',
  },
];

/** The page closes by itself after three minutes. If another one lies above it by then, it closes on the way back. */
function useEndOfPatience(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const after = useTimers();
  // Remembers that the timer has fired while another page lay on top. The timer doesn't fire
  // again, so the next 'didFocus' relies on this.
  const isOver = useRef(false);
  // The initializer runs on the first render only, so drawing the page again doesn't push the end
  // further away.
  const [end] = useState(() => trueNow().ms + FUEL_ACTIVATION_SCREEN_DEFAULT_TIMEOUT);
  // Can be called at any time and as often as needed, as it checks for itself whether the time is
  // up and the page in focus. It is also a dependency of the effect below: if it were a new
  // function on each render, the effect would start over each time.
  const leave = useStable(() => {
    if ((isOver.current || trueNow().ms >= end) && navigation.isFocused()) dispatch(toTabs);
  });
  useNavigationEvent(navigation, 'didFocus', leave);
  // An Android phone's timers stand still while it sleeps.
  const appState = useAppSelector(state => state.session.ruvoAppState);
  // Timers may be late after a sleep, so the clock is compared with `end` when the app's state
  // changes. Back after 60 seconds, the page stays; after 180 it closes.
  useChange(appState, leave);
  // What `after` returns becomes the cleanup of the effect.
  useEffect(
    () =>
      after(FUEL_ACTIVATION_SCREEN_DEFAULT_TIMEOUT, () => {
        // Set before `leave` is called, because `leave` reads it.
        isOver.current = true;
        leave();
      }),
    [after, leave],
  );
}

/** "Pump 7 is Activated!" */
export function FuelPumpActivatedSuccessScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Can be missing, so all that is read from it below has a fallback: the title then has no
  // number, and the steps are those for self-service.
  const order = useAppSelector(state => state.fuel.currentFuelOrder);
  const store = order?.selectedFuelStore;
  // A missing store or flag counts as not being in New Jersey.
  const isNewJersey = store?.isNewJersey === true;
  useEndOfPatience(navigation);

  // Shared by the cross in the band, the footer button and the way back. The closing by time
  // doesn't pass through here: it dispatches `toTabs` alone and records no tap.
  const close = () => {
    trackGotItButtonTapFuelPumpActivatedSuccess();
    trackFuelComponentTap({
      app_screen_view: isNewJersey ? FUEL_PUMP_ACTIVATED_NJ_SCREEN : FUEL_PUMP_ACTIVATED_SCREEN,
      custom_screen_name: isNewJersey ? FUEL_SELECT_GRADE_BEGIN_NJ : FUEL_SELECT_GRADE_BEGIN,
      component_type: EventHeaderTags.BUTTON,
      component_label: 'x',
    });
    dispatch(resetFuelFlowAction());
    dispatch(toTabs);
  };
  useScreenBack(navigation, close);

  return (
    <View style={flex1}>
      <RedBand navigation={navigation} title={`Pump ${order?.pumpNumber ?? ''} is Activated!`} onClose={close} />
      <ScrollView contentContainerStyle={styles.page}>
        <Steps steps={isNewJersey ? attended : selfServe} />
        <Text style={styles.note}>To cancel your transaction, press the cancel button on the fuel pump.</Text>
      </ScrollView>
      <View style={styles.ad}>
        <ApplicationAdView
          retailMediaAdPlacement={RetailMediaAdPlacementSpot.FUEL_ACTIVATION_COMPLETE}
          retailMediaAdStoreNumber={store?.storeNumber}
          showWithAnimation
        />
      </View>
      <PageFooter main={{ text: 'Got It!', onPress: close, testID: 'got_it_bttn' }} />
    </View>
  );
}

// `RedBand` takes the place of the header.
FuelPumpActivatedSuccessScreen.navigationOptions = { header: null };

const styles = StyleSheet.create({
  page: { gap: 24, padding: 24 },
  note: { ...textStyles.small, textAlign: 'center' },
  ad: { paddingHorizontal: sideMargin, paddingBottom: 8 },
});
