/*
 * Shows the store to fuel up at on a map, with its address and the button that starts the way to
 * the pump. Store, position and permission come from the state, and together they decide which map
 * and which words appear. A press either asks to verify that the phone is at the store, leads to
 * the list of stores, or explains that fueling in the app is off. The result of the verification
 * arrives through the state and not here.
 */
import { StyleSheet, View } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { WordLink } from '#/common/buttons/WordLink';
import { cardStyles } from '#/common/cells/cardStyles';
import { Bubble } from '#/common/faces/Bubble';
import { Icon } from '#/common/pictures/Icon';
import { MapTileView } from '#/common/stores/MapTileView';
import { colors } from '#/foundation/colors';
import { isInAppFuelActivationEnabled } from '#/foundation/commonUtils';
import { isPosition } from '#/foundation/distance';
import { fuelDisabledError } from '#/foundation/errors';
import { flex1, isLowPhone } from '#/foundation/layout';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openSettings } from '#/platform/openSettings';
import { navigateAction, to } from '#/router/actions';
import {
  findClaimedFuelOffer,
  isClaimedFuelOfferValidAtSelectedStore,
  verifyUserLocationWithStoreAction,
} from '#/state/actions/fuel/fuel';
import { trackActivatePumpInAppTap } from '#/state/analytics/fuel';
import { errorModalOpenAction } from '#/state/epics/failure';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { SelectedFuelStoreAddressTileView } from '../StoreAddressTile';

/**
 * Shared by the map's placeholder and the text below it, so both say the same during a search.
 */
const LOCATING = 'We are locating the closest Ruvo store';

/**
 * Takes the same height as the real map, so the tile doesn't change size when a store comes in.
 */
const MapDisabledTileView = ({ text }: { text: string }) => (
  <View style={[styles.map, styles.noMap]}>
    <Icon name="map" size={48} color={colors.boulder} strokeWidth={1.5} />
    <Text style={textStyles.small}>{text}</Text>
  </View>
);

/**
 * Drawn only after the customer has been asked, when the phone's settings are the remaining way to
 * allow it.
 */
const LocationDisabledTileView = () => (
  <View style={styles.settings}>
    <Text style={[textStyles.body, flex1]}>
      Enable location settings to find your nearest store and fuel up even faster.
    </Text>
    <WordLink onPress={openSettings}>{'UPDATE\nSETTING'}</WordLink>
  </View>
);

/** Where no store can be shown though the phone may be located. */
function NoStoreNear() {
  // A running search comes before either reason, since its answer may still bring a store.
  const isSearching = useAppSelector(state => state.fuel.isSearching);
  const isFound = useAppSelector(state => isPosition(state.deviceSettings.deviceCoordinates));
  const reason = isFound ? 'You’re not at a Ruvo pump right now.' : 'We don’t know yet where you are.';
  return <Text style={textStyles.body}>{isSearching ? LOCATING : reason}</Text>;
}

/** The store to fuel up at, and the first step to its pumps. */
export function FuelScreenSelectedStoreTileView() {
  const dispatch = useAppDispatch();
  // Undefined before the first load and also after one that found no store; the tile treats both
  // alike.
  const store = useAppSelector(state => state.fuel.currentFuelOrder?.selectedFuelStore);
  const claimedOffer = useAppSelector(state => findClaimedFuelOffer(state.fuel.fuelRewards));
  // Disables the button and changes its words while the check runs, so a second press can't start
  // another.
  const isVerifying = useAppSelector(state => state.fuel.isVerifying);
  const canActivate = useAppSelector(state => isInAppFuelActivationEnabled(state.session.preferences));
  const { didRequestLocationPermission, isLocationServicesEnabled, deviceCoordinates } = useAppSelector(
    state => state.deviceSettings,
  );

  const changeStore = () => dispatch(navigateAction(to('FuelStoresList')));
  // A store with a storeId goes on to the location check. Otherwise the list of stores opens if
  // the app may activate pumps, and an error dialog if it may not. The missing id counts, not the
  // missing store: a store without one takes the same path as no store.
  const start = () => {
    if (store?.storeId) {
      trackActivatePumpInAppTap();
      // Used as "the claimed offer is excluded here": an offer that excludes NJ gives true at a
      // store in NJ and false in KS. An unknown state is passed as an empty string.
      const isForbidden = isClaimedFuelOfferValidAtSelectedStore(claimedOffer, store.storeLocationState ?? '');
      // Carries the flag along, so that the warning about the reward can follow the check of the
      // location.
      dispatch(verifyUserLocationWithStoreAction(store.geoLocation, isForbidden));
    } else if (canActivate) changeStore();
    else dispatch(errorModalOpenAction({ error: fuelDisabledError, confirmText: 'OK' }));
  };

  // A store may lack a usable position. The map then centers on the phone and drops the marker,
  // which would otherwise point at the wrong place.
  const hasPlace = isPosition(store?.geoLocation);
  // Four cases: a store brings map and address; no store but location allowed brings the map and a
  // reason; location refused brings the placeholder and the hint to the settings; not asked yet
  // brings the placeholder with the locating words alone.
  return (
    <View style={[cardStyles.container, styles.tile]}>
      {isLocationServicesEnabled || store ? (
        <MapTileView
          coordinates={hasPlace ? store?.geoLocation : deviceCoordinates}
          hideMarker={!hasPlace}
          style={styles.map}
        />
      ) : (
        <MapDisabledTileView text={didRequestLocationPermission ? 'Unable to Locate Store' : LOCATING} />
      )}
      <View style={styles.body}>
        {store && <SelectedFuelStoreAddressTileView selectedFuelStore={store} onChangeStore={changeStore} />}
        {!store && isLocationServicesEnabled && <NoStoreNear />}
        {!store && !isLocationServicesEnabled && didRequestLocationPermission && <LocationDisabledTileView />}
        {store && !isLowPhone() && <Bubble icon="fuel" text="Next: the number on your pump" />}
        <PanelButton onPress={start} disabled={isVerifying} style={styles.start} testID="activate_pump_in_app_bttn">
          {isVerifying ? 'Finding You…' : store ? 'Activate Pump in App' : 'Select a Store to Start Fueling'}
        </PanelButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: cardRadius, backgroundColor: colors.white, overflow: 'hidden' },
  map: { height: 132 },
  noMap: { alignItems: 'center', justifyContent: 'center', gap: 8, backgroundColor: colors.whiteRock },
  body: { gap, padding: 16 },
  settings: { flexDirection: 'row', alignItems: 'center', gap },
  // Taller than other buttons: it is pressed outdoors.
  start: { height: 56 },
});
