/*
 * Lets the customer settle on an address by search, by the phone's position or from earlier
 * orders. Typed text is looked up through the store, and a suggestion is checked before it counts,
 * with the outcome kept by useAddressChoice. The phone's address and the earlier ones are
 * dispatched directly, without that check. Text length, check outcome and known addresses together
 * decide which sections are shown. Any typing forgets the last outcome, so a notice never outlives
 * the text it was about.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { TextButtonWithIcon } from '#/common/buttons/TextButtonWithIcon';
import { BusinessAddressListItem, ResidentialAddressListItem } from '#/common/cells/AddressListItem';
import { FailedNote } from '#/common/faces/FailedNote';
import { PageArea } from '#/common/faces/PageArea';
import { KeyboardRoom } from '#/common/fields/KeyboardRoom';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useChange } from '#/common/hooks/useChange';
import { useOnce } from '#/common/hooks/useOnce';
import { FadingView, QUICK_ANSWER_MS } from '#/common/pictures/FadingView';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { DEFAULT_TEXT_INPUT_GOOGLE_GEOCODE_LIMIT } from '#/foundation/constants';
import { gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openSettings } from '#/platform/openSettings';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import {
  clearAddressSearchResultsAction,
  type DeliveryAddress,
  getDeliveryLocationsAction,
  getDeliveryStoresNearestCurrentLocationAction,
  getNearestStoreAction,
  getRecentAddressAction,
  updateDeliveryAddressEditModeAction,
} from '#/state/actions/delivery/deliveryAddress';
import type { PlacePrediction } from '#/state/actions/stores/placeSearch';
import { trackDeliveryLocationScreenView } from '#/state/analytics/delivery';
import { DELIVERY_LOCATION_SCREEN } from '#/state/analytics/screenNames';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { getStoreState } from '#/state/storeRef';
import { AddressField } from './AddressField';
import { CurrentLocation, InvalidDeliveryAddressInfo, RecentAddressList } from './AddressSections';
import { isBusiness, useAddressChoice } from './useAddressChoice';
import { type CurrentAddress, useCurrentAddress, useLocationPermission } from './useCurrentAddress';

type ResultsProps = { search: RootState['addressSearch']; onChoose: (prediction: PlacePrediction) => void };

/**
 * The states are asked in turn. While a new search runs, earlier suggestions stay up and the
 * waiting text is kept for an empty list, so the list doesn't flicker with each letter. Before any
 * search there is neither a status to report nor a list, and nothing is drawn.
 */
function Results({ search: { predictions, status }, onChoose }: ResultsProps) {
  if (status === 'searching' && !predictions?.length) {
    return (
      <FadingView isVisible delay={QUICK_ANSWER_MS}>
        <Text style={styles.note}>Looking for addresses …</Text>
      </FadingView>
    );
  }
  if (status === 'failed') {
    return <Text style={styles.note}>We can’t look up addresses right now. Type on to try it again.</Text>;
  }
  if (status === 'answered' && !predictions?.length) {
    return <Text style={styles.note}>We can’t find that address. Try its number, street and town.</Text>;
  }
  return predictions?.map((prediction, index) => {
    // The kind is judged for each suggestion, so businesses and homes can be mixed in one list.
    const Row = isBusiness(prediction) ? BusinessAddressListItem : ResidentialAddressListItem;
    return (
      <Row
        key={prediction.id ?? prediction.place_id}
        item={prediction}
        index={index}
        onListItemPress={() => onChoose(prediction)}
      />
    );
  });
}

/** What stands in the field, and is looked up as it grows. An address that is edited comes back here. */
function useTypedAddress(navigation: Navigation, onType: () => void) {
  const dispatch = useAppDispatch();
  // The address is the last one chosen. It stays in the state when the field is emptied, which is
  // what makes editing it possible.
  const { enableEditMode, address } = useAppSelector(state => state.addressSearch.selectedDeliveryAddress);
  const [text, setText] = useState('');

  // The one way for text to count as typed: it is stored, the last outcome is dropped, and the
  // search follows. Setting the text alone does none of the rest.
  function type(typed: string) {
    setText(typed);
    onType();
    // The length is taken as typed, spaces included. Text that is too short but not empty starts
    // no search and clears nothing.
    if (typed.length >= DEFAULT_TEXT_INPUT_GOOGLE_GEOCODE_LIMIT) dispatch(getDeliveryLocationsAction(typed));
    else if (typed === '') dispatch(clearAddressSearchResultsAction());
  }
  useNavigationEvent(navigation, 'willBlur', () => {
    // Without a network the page is only covered, and the text stays.
    if (!getStoreState()?.network.isOnline) return;
    // Edit mode has to go back to false here, or the next wish to edit would bring no change for
    // the hook below to notice.
    dispatch(updateDeliveryAddressEditModeAction(false));
    type('');
  });
  // Typing the address, rather than just setting it, also looks it up, so suggestions are there at
  // once. The change back to false is ignored.
  useChange(enableEditMode, isEdited => {
    if (isEdited) type(address);
  });
  return { text, setText, type };
}

/** Where the order is to be brought: a place that is searched for, the one where the phone is, or an earlier one. */
export function DeliveryLocationScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const search = useAppSelector(state => state.addressSearch);
  // Not yet known counts as no, and loadRecent is run again when that changes.
  const hasDeliveryAddress = useAppSelector(state => state.home.hasDeliveryAddress === true);
  const isLocated = useLocationPermission(navigation);
  const currentAddress = useCurrentAddress(isLocated);
  // Comes before the typed text, because that hook needs forget to drop an outcome with every
  // change.
  const { outcome, choose, forget } = useAddressChoice(navigation);
  const { text, setText, type } = useTypedAddress(navigation, forget);
  const { recentAddresses } = search;

  // Sets the text without typing it. Through type, the choice would start another search and
  // forget the outcome that it is about to get.
  const chooseFound = (prediction: PlacePrediction) => {
    setText(prediction.description);
    choose(prediction);
  };
  const chooseCurrent = ({ placeId, formattedAddress, location: position }: CurrentAddress) =>
    dispatch(getDeliveryStoresNearestCurrentLocationAction(placeId, formattedAddress, position));
  // Stored coordinates may be missing or null, while the position wants undefined. A latitude of
  // 38.8 with a null longitude becomes 38.8 and undefined; a 0 is kept, since only null and
  // undefined are replaced.
  const chooseRecent = (address: DeliveryAddress) => {
    const { lat, lng } = address.coordinates ?? {};
    const position = { latitude: lat ?? undefined, longitude: lng ?? undefined };
    dispatch(getNearestStoreAction({ addressId: address.addressId, address }, { location: position }));
  };

  useOnce(() => trackDeliveryLocationScreenView({ app_screen_view: DELIVERY_LOCATION_SCREEN }));
  // Runs on each focus and when the flag changes, and asks the flag itself, so a customer without
  // earlier addresses causes no request.
  const loadRecent = () => {
    if (hasDeliveryAddress) dispatch(getRecentAddressAction());
  };
  useNavigationEvent(navigation, 'didFocus', loadRecent);
  // A quick customer is here before Home has told whether there are any addresses.
  useChange(hasDeliveryAddress, loadRecent);

  const isShort = text.length < DEFAULT_TEXT_INPUT_GOOGLE_GEOCODE_LIMIT;
  // Earlier addresses take the place of the suggestions while the text is short, and the two are
  // never shown together.
  const showsRecent = hasDeliveryAddress && isShort;
  // With a long text and an inexact outcome this is true, and the notice appears with the other
  // ways below it. With a short text and known addresses it is false, as those are already on the
  // page.
  const isTryingAgain = outcome === 'inexact' && !showsRecent;
  // Once the text is long enough to search, the phone's location makes room for the suggestions,
  // and comes back if the chosen one was inexact.
  const showsOtherWays = isShort || isTryingAgain;

  // Taps persist so that a row can be pressed while the keyboard is open; otherwise the first tap
  // would only close it. The page counts as loading during a check as well as during the store's
  // own requests.
  return (
    <PageArea isLoading={search.isLoading === true || outcome === 'checking'}>
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="always">
        <View style={styles.head}>
          <Text style={textStyles.title} accessibilityRole="header">
            What’s your delivery address?
          </Text>
          {isShort && <Text style={textStyles.body}>Enter address or location name</Text>}
        </View>
        <AddressField text={text} onType={type} onFocus={() => dispatch(clearAddressSearchResultsAction())} />
        {outcome === 'failed' && (
          <View style={styles.failed}>
            <FailedNote>We couldn’t check this address. Please try again.</FailedNote>
          </View>
        )}
        {!isLocated && showsOtherWays && (
          <TextButtonWithIcon
            source="locate"
            iconPosition="left"
            style={styles.locate}
            contentStyle={styles.locateText}
            color={colors.red}
            onPress={openSettings}
            testID={getTestID('delivery_use_my_current_location')}
          >
            Use my current location
          </TextButtonWithIcon>
        )}
        {outcome !== 'inexact' && !showsRecent && (
          <View style={styles.results}>
            <Results search={search} onChoose={chooseFound} />
          </View>
        )}
        {isTryingAgain && (
          <InvalidDeliveryAddressInfo isCurrentOrRecentAddressAvailable={isLocated || recentAddresses.length > 0} />
        )}
        {isLocated && showsOtherWays && <CurrentLocation address={currentAddress} onSelect={chooseCurrent} />}
        {(showsRecent || isTryingAgain) && (
          <RecentAddressList
            recentAddress={recentAddresses}
            hasFailed={search.hasRecentFailed}
            onSelect={chooseRecent}
          />
        )}
        <KeyboardRoom />
      </ScrollView>
    </PageArea>
  );
}

DeliveryLocationScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Delivery</ToolbarTitle>,
  headerLeft: <BackButton />,
} satisfies ScreenOptions;

/**
 * The page pads only above and below. Each part brings its own side margin, as the field and the
 * sections from the other components do.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 24, paddingBottom: 32 },
  head: { gap: 4, marginBottom: gap, marginHorizontal: sideMargin },
  results: { gap, marginTop: gap },
  note: { ...textStyles.body, padding: 24, textAlign: 'center' },
  failed: { marginTop: 8, marginHorizontal: sideMargin },
  locate: { minHeight: touchSize, marginHorizontal: sideMargin },
  locateText: textStyles.body,
});
