/*
 * Draws the search field with its clear and recentre buttons, and lays the suggested places below
 * it. Typed text goes to the store as a request for suggestions, and the predictions come back
 * through the search state to SearchResults. Choosing one, by touch or by submitting the text,
 * hands it to the owner and writes its description back to the store. The text in the field is
 * local state that follows the store's searchInputValue when that changes. Focus, blur and submit
 * work together through the didSubmit ref, which decides whether results outlive the focus.
 */
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { cardStyles } from '../../common/cardStyles';
import { FadingView } from '../../common/FadingView';
import { HeaderControl } from '../../common/HeaderControl';
import { Icon } from '../../common/Icon';
import { PanelButton } from '../../common/PanelButton';
import { Picture, type PictureSource } from '../../common/Picture';
import { useChange } from '../../common/useChange';
import { colors } from '../../foundation/colors';
import { getTestID } from '../../foundation/commonUtils';
import { GOOGLE_SEARCH_INPUT_MIN_CHARACTERS } from '../../foundation/constants';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '../../foundation/crashReport';
import { getDeviceWidth } from '../../foundation/layout';
import { pillRadius, sideMargin, textStyles } from '../../foundation/scale';
import { TextInput, type TextInputHandle } from '../../foundation/TextInput';
import { keepsFocus } from '../../platform/keepsFocus';
import { phone } from '../../platform/phone';
import {
  clearSearchResultsAction,
  getSuggestionsAction,
  type PlacePrediction,
  setDidChangeSearchLocationAction,
  setSearchLocationInputValueAction,
} from '../../state/actions/placeSearch';
import { recenterMapAction } from '../../state/actions/stores';
import { trackInputQuery } from '../../state/analytics/app';
import { STORE_SEARCH_LIST_SCREEN, STORE_SEARCH_MAP_SCREEN } from '../../state/analytics/vocabulary';
import type { RootState } from '../../state/storeRef';
import { SearchResults } from './SearchResults';

/**
 * Takes only the search slice, so changes elsewhere in the state don't redraw the field.
 */
const mapState = ({ search }: Pick<RootState, 'search'>) => ({ search });

const mapDispatch = {
  getSuggestions: getSuggestionsAction,
  clearSearchResults: clearSearchResultsAction,
  setDidChangeSearchLocation: setDidChangeSearchLocationAction,
  setSearchLocationInputValue: setSearchLocationInputValueAction,
  recenterMap: recenterMapAction,
};

type Props = ReturnType<typeof mapState> &
  typeof mapDispatch & {
    /** Told of the typed text, the id of the chosen place and its description. */
    onSuggestedPlacePress?: (typedText: string, placeId: string, description: string) => void;
    /**
     * Hears true before the old results are cleared, and false on blur.
     */
    onFocusChange?: (isFocused: boolean) => void;
    /** The results, or the wish to type, take the place of what lies below. */
    onOverlayVisibilityChange?: (isVisible: boolean) => void;
    /**
     * Called on each change of the text that leaves it long enough for a request, so it can come
     * many times in one search.
     */
    onValidSearchEntry?: (text: string) => void;
    /**
     * Called when the clear button is pressed or an empty field is submitted. Deleting the text by
     * hand doesn't call it.
     */
    onSearchExit?: () => void;
    /** For lists, which have nothing to recentre. */
    showUseMyLocation?: boolean;
    /** Offers to recentre though nobody is typing. */
    showRecenterButton?: boolean;
    autoFocus?: boolean;
    /**
     * An empty text counts as none here and gives way to the standard wording.
     */
    placeholderText?: string;
    placeholderTextColorStyle?: string;
    searchBoxLogoSource?: PictureSource;
    style?: StyleProp<ViewStyle>;
    containerStyle?: StyleProp<ViewStyle>;
    recenterButtonContainerStyle?: StyleProp<ViewStyle>;
    resultsListContainerStyle?: StyleProp<ViewStyle>;
  };

const RECENTER_FADE_MS = 600;

/** No address comes near it, and all of it goes into one request. */
const LONGEST_PLACE = 200;

/**
 * Counts the text as typed, without trimming, so spaces count too. Typing and submitting share
 * this test, so a text too short to be asked about can't be submitted either.
 */
const isLongEnough = (text: string) => text.length >= GOOGLE_SEARCH_INPUT_MIN_CHARACTERS;

/**
 * The button holds nothing but an icon, so the accessibility label is all a screen reader has to
 * name it by.
 */
const RecenterButton = ({ onPress }: { onPress: () => void }) => (
  <View {...keepsFocus}>
    <PanelButton
      onPress={onPress}
      color={colors.white}
      pressedColor={colors.whiteTwo}
      style={[cardStyles.container, styles.recenter]}
      containerStyle={styles.recenterContent}
      hasTextContent={false}
      accessibilityLabel="Use my location"
      testID="map_recenter_bttn"
    >
      <Icon name="locate" size={22} color={colors.red} />
    </PanelButton>
  </View>
);

/** The place search of the store locator. It fills what its owner gives it, and lets touches through where it is empty. */
export function UnconnectedStoreSearch(props: Props) {
  // One flag settles both the recentre button, which lists don't draw, and the names under which
  // the search is tracked.
  const { search, showUseMyLocation: isOnList = false, showRecenterButton = false } = props;
  const { onSuggestedPlacePress, onFocusChange, onOverlayVisibilityChange, onValidSearchEntry, onSearchExit } = props;
  const field = useRef<TextInputHandle>(null);
  // A ref and not state, because blur may follow in the same turn and has to read the value that
  // submit or choose has just set.
  const didSubmit = useRef(false);
  // Starts with the place kept in the store, so a field that is mounted later shows the same one.
  // The store holds null when there is none.
  const [text, setText] = useState(search.searchInputValue ?? '');
  const [isActive, setIsActive] = useState(false);
  const [showsResults, setShowsResults] = useState(false);

  // The two flags count as one. When a submitted text gives up the focus, isActive falls as
  // showsResults stays true, so the owner's content remains covered.
  useChange(isActive || showsResults, isVisible => onOverlayVisibilityChange?.(isVisible));
  // A chosen place stands in the field of the list and in that of the map. It goes when its search is given up elsewhere.
  useChange(search.searchInputValue, place => {
    // A null that arrives during typing leaves the text alone, or the customer's letters would
    // vanish. Without focus it empties the field. Any other value replaces the text, focused or
    // not.
    if (place !== null || !field.current?.isFocused()) setText(place ?? '');
  });

  const track = (query: string) =>
    trackInputQuery(isOnList ? 'store_list' : 'stores_map', {
      search: query,
      app_screen_view: isOnList ? STORE_SEARCH_LIST_SCREEN : STORE_SEARCH_MAP_SCREEN,
    });

  // Both halves are needed: without the first the old place would stay in the store as the
  // searched one, and without the second its predictions would.
  const forgetPlace = () => {
    props.setSearchLocationInputValue('');
    props.clearSearchResults();
  };

  // Starts each search afresh: predictions of the last one are dropped, and the list stays hidden
  // until enough has been typed.
  const focus = () => {
    onFocusChange?.(true);
    props.clearSearchResults();
    setIsActive(true);
    setShowsResults(false);
  };

  // Without a submit the list closes with the focus. The flag is read before it is reset, and the
  // reset keeps one submit from holding the list open at a later blur.
  const blur = () => {
    setIsActive(false);
    // Results of a text that was sent off may still be on their way.
    setShowsResults(didSubmit.current);
    // Comes before the reset of didSubmit, but the new state has already been worked out from it
    // above.
    onFocusChange?.(false);
    didSubmit.current = false;
  };

  // Only an empty field forgets the place. A text that is short but not empty just hides the list,
  // and the predictions already in the store stay there until they are cleared or replaced.
  const type = (typed: string) => {
    setText(typed);
    setShowsResults(isLongEnough(typed));
    if (typed === '') forgetPlace();
    if (!isLongEnough(typed)) return;
    captureSentryBreadcrumb('Search: input', USER_ACTION_BUTTON_CLICK);
    props.getSuggestions(typed);
    onValidSearchEntry?.(typed);
  };

  // Runs for a touched suggestion and for the first one on submit. The owner gets the text as
  // typed, since setText below changes it only for the next render.
  const choose = ({ place_id, description }: PlacePrediction) => {
    track('input_query');
    onSuggestedPlacePress?.(text, place_id, description);
    // Has to be reset before the field is blurred. After a submit it is true, and blur would
    // otherwise open the list again over the chosen place.
    didSubmit.current = false;
    setShowsResults(false);
    setText(description);
    props.setDidChangeSearchLocation(true);
    // Puts the same description in the store as in the field, so another field that reads the
    // store shows this place too.
    props.setSearchLocationInputValue(description);
    field.current?.blur();
  };

  // Takes the first suggestion if the answer is there. If not, didSubmit stays true, and the list
  // is kept after the blur for the customer to choose from.
  const submit = () => {
    if (text === '') onSearchExit?.();
    didSubmit.current = isLongEnough(text);
    // Until the answer to this text is there, the places are those of an earlier one.
    const isAnswered = didSubmit.current && !search.isLoading && !search.error;
    // An answer without predictions gives undefined, and then nothing is chosen.
    const first = isAnswered ? search.predictions?.[0] : undefined;
    if (first) choose(first);
  };

  // Empties the local text itself. The stored place may be empty already, and then no change would
  // come from the store to do it.
  const clear = () => {
    setText('');
    setShowsResults(false);
    forgetPlace();
    onSearchExit?.();
    field.current?.blur();
  };

  // Gives up the place but, unlike clear, doesn't tell the owner through onSearchExit. The map is
  // moved last, after the search has been emptied.
  const recenter = () => {
    props.setSearchLocationInputValue('');
    field.current?.blur();
    setText('');
    setShowsResults(false);
    track('use_my_location');
    props.recenterMap();
  };

  // With box-none neither the box nor the bar takes touches itself, only their children do, so the
  // map below can be moved around the field. The background is painted only while results show.
  return (
    <View style={[styles.box, showsResults && styles.covering, props.style]} pointerEvents="box-none">
      <View style={[styles.bar, props.containerStyle]} pointerEvents="box-none">
        <View style={styles.field}>
          <Picture source={props.searchBoxLogoSource ?? 'search'} size={18} tint={colors.boulder} />
          <TextInput
            ref={field}
            style={styles.input}
            value={text}
            onChangeText={type}
            onFocus={focus}
            onBlur={blur}
            onSubmitEditing={submit}
            maxLength={LONGEST_PLACE}
            autoFocus={props.autoFocus}
            autoCorrect={false}
            keyboardType={phone.os === 'android' ? 'email-address' : 'default'}
            returnKeyType="search"
            placeholder={props.placeholderText || 'Enter address, location or zip code'}
            placeholderTextColor={props.placeholderTextColorStyle ?? colors.tundora}
            accessibilityLabel="Search for a place"
            testID={getTestID('search_txt_field')}
          />
          <FadingView isVisible={text !== ''}>
            <HeaderControl name="Clear the search" onPress={clear} testID="clear_search_bttn" style={styles.clear}>
              <Icon name="close" size={18} color={colors.boulder} />
            </HeaderControl>
          </FadingView>
        </View>
        {!isOnList && (
          <FadingView
            isVisible={isActive || showRecenterButton}
            duration={RECENTER_FADE_MS}
            style={props.recenterButtonContainerStyle}
          >
            <RecenterButton onPress={recenter} />
          </FadingView>
        )}
      </View>
      {showsResults && <SearchResults search={search} onChoose={choose} style={props.resultsListContainerStyle} />}
    </View>
  );
}

export const StoreSearch = connect(mapState, mapDispatch)(UnconnectedStoreSearch);

/**
 * The field is 46 high and sits at the bottom of the bar, which leaves 12 free above it. Exported
 * so that others can reckon with the bar's height.
 */
export const SEARCH_BAR_HEIGHT = 58;

const styles = StyleSheet.create({
  box: { flex: 1 },
  covering: { backgroundColor: colors.concrete },
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 8,
    height: SEARCH_BAR_HEIGHT,
    paddingHorizontal: sideMargin,
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    paddingLeft: 12,
    borderRadius: pillRadius,
    borderWidth: 1,
    borderColor: colors.separator,
    backgroundColor: colors.white,
  },
  input: {
    ...textStyles.body,
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingHorizontal: 6,
    // The whole placeholder has to be read on small phones too.
    fontSize: getDeviceWidth() < 360 ? textStyles.caption.fontSize : textStyles.body.fontSize,
  },
  clear: { paddingHorizontal: 0 },
  recenter: { width: 44 },
  recenterContent: { marginHorizontal: 0 },
});
