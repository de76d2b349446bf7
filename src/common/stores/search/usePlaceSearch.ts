import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { GOOGLE_SEARCH_INPUT_MIN_CHARACTERS } from '#/foundation/constants';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import type { TextInputHandle } from '#/foundation/TextInput';
import { onKeyboardHide } from '#/platform/keyboard';
import { offerLocationSwitch } from '#/platform/position';
import {
  clearSearchResultsAction,
  getSuggestionsAction,
  type PlacePrediction,
  setDidChangeSearchLocationAction,
  setSearchLocationInputValueAction,
} from '#/state/actions/stores/placeSearch';
import { recenterMapAction } from '#/state/actions/stores/stores';
import { trackInputQuery } from '#/state/analytics/app';
import { STORE_SEARCH_LIST_SCREEN, STORE_SEARCH_MAP_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

export type SearchProps = {
  /** Told of the typed text, the id of the chosen place and its description. */
  onSuggestedPlacePress?: (typedText: string, placeId: string, description: string) => void;
  onFocusChange?: (isFocused: boolean) => void;
  /** The results, or the wish to type, take the place of what lies below. */
  onOverlayVisibilityChange?: (isVisible: boolean) => void;
  onValidSearchEntry?: (text: string) => void;
  onSearchExit?: () => void;
  /** The customer wants to see what is around the phone. */
  onRecenter?: () => void;
  /** For lists, which have nothing to recentre. */
  showUseMyLocation?: boolean;
};

const isLongEnough = (text: string) => text.length >= GOOGLE_SEARCH_INPUT_MIN_CHARACTERS;

/** What the customer types, and what becomes of it. */
export function usePlaceSearch(props: SearchProps) {
  const { showUseMyLocation: isOnList = false } = props;
  const dispatch = useAppDispatch();
  const search = useAppSelector(state => state.search);
  const { onSuggestedPlacePress, onFocusChange, onOverlayVisibilityChange, onValidSearchEntry, onSearchExit } = props;
  const field = useRef<TextInputHandle>(null);
  const didSubmit = useRef(false);
  const [text, setText] = useState(search.searchInputValue ?? '');
  /** Is still known while the field is in use. */
  const lastPlace = useRef(search.searchInputValue);
  const [isActive, setIsActive] = useState(false);
  const [showsResults, setShowsResults] = useState(false);

  useChange(isActive || showsResults, isVisible => onOverlayVisibilityChange?.(isVisible));
  // A chosen place stands in the field of the list and in that of the map. It goes when its search is given up elsewhere.
  useChange(search.searchInputValue, place => {
    if (place) lastPlace.current = place;
    if (place !== null || !field.current?.isFocused()) setText(place ?? '');
  });

  // Android's Back takes the keyboard and leaves the focus, and a field in use hides what lies below.
  const leave = useEffectEvent(() => !showsResults && field.current?.blur());
  useEffect(() => onKeyboardHide(() => leave()).remove, []);

  const track = (query: string) =>
    trackInputQuery(isOnList ? 'store_list' : 'stores_map', {
      search: query,
      app_screen_view: isOnList ? STORE_SEARCH_LIST_SCREEN : STORE_SEARCH_MAP_SCREEN,
    });

  const forgetPlace = () => {
    dispatch(setSearchLocationInputValueAction(''));
    dispatch(clearSearchResultsAction());
  };

  const focus = () => {
    onFocusChange?.(true);
    dispatch(clearSearchResultsAction());
    setIsActive(true);
    setShowsResults(false);
  };

  const blur = () => {
    setIsActive(false);
    // Results of a text that was sent off may still be on their way.
    setShowsResults(didSubmit.current);
    onFocusChange?.(false);
    didSubmit.current = false;
  };

  /** The keyboard goes on to the results, or to what lies below: that has to be there again when it looks for the next thing. */
  const leaveByKey = ({ nativeEvent: { key } }: { nativeEvent: { key: string } }) => {
    if (key !== 'Tab') return;
    if (showsResults) {
      didSubmit.current = true;
      return;
    }
    onOverlayVisibilityChange?.(false);
    field.current?.blur();
  };

  const type = (typed: string) => {
    setText(typed);
    setShowsResults(isLongEnough(typed));
    if (typed === '') forgetPlace();
    if (!isLongEnough(typed)) return;
    captureSentryBreadcrumb('Search: input', USER_ACTION_BUTTON_CLICK);
    dispatch(getSuggestionsAction(typed));
    onValidSearchEntry?.(typed);
  };

  const choose = ({ place_id, description }: PlacePrediction) => {
    track('input_query');
    onSuggestedPlacePress?.(text, place_id, description);
    didSubmit.current = false;
    setShowsResults(false);
    setText(description);
    dispatch(setDidChangeSearchLocationAction(true));
    dispatch(setSearchLocationInputValueAction(description));
    field.current?.blur();
  };

  const submit = () => {
    if (text === '') onSearchExit?.();
    // Whoever enters the field of a chosen place and changes nothing only wants the keyboard to go. Another text is looked up anew.
    const isOpen = !showsResults && isLongEnough(text) && text !== lastPlace.current;
    if (isOpen) type(text);
    didSubmit.current = showsResults || isOpen;
    // Until the answer to this text is there, the places are those of an earlier one.
    const isAnswered = showsResults && !search.isLoading && !search.error;
    const first = isAnswered ? search.predictions?.[0] : undefined;
    if (first) choose(first);
  };

  const clear = () => {
    setText('');
    setShowsResults(false);
    forgetPlace();
    onSearchExit?.();
    field.current?.blur();
  };

  const recenter = () => {
    dispatch(setSearchLocationInputValueAction(''));
    field.current?.blur();
    setText('');
    setShowsResults(false);
    track('use_my_location');
    dispatch(recenterMapAction());
    offerLocationSwitch().then(props.onRecenter);
  };

  return { field, text, isActive, showsResults, focus, blur, leaveByKey, type, choose, submit, clear, recenter };
}
