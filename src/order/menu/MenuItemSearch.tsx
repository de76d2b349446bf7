/*
 * Searches the menu as the customer types and lists what comes back. The text lives in the screen,
 * while results, loading and error live in the store: typing dispatches a search, and the list
 * draws whatever the store then holds. When there is nothing to list, a face explains why.
 * Clearing the field, beginning a visit or changing the place resets the store's part, so results
 * of one menu don't pass for those of another.
 */
import { useEffect, useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageFace } from '#/common/faces/PageFace';
import { KeyboardRoom } from '#/common/fields/KeyboardRoom';
import { HeaderControl } from '#/common/headers/HeaderControl';
import { useButtonPress } from '#/common/hooks/debounce';
import { useChange } from '#/common/hooks/useChange';
import { FadingView, QUICK_ANSWER_MS } from '#/common/pictures/FadingView';
import { FoodPicture } from '#/common/pictures/FoodPicture';
import { Icon } from '#/common/pictures/Icon';
import { VectorAnimation } from '#/common/pictures/VectorAnimation';
import { colors } from '#/foundation/colors';
import { ImageSize, MenuLandingTabName } from '#/foundation/constants';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { flex1 } from '#/foundation/layout';
import { gap, innerRadius, pillRadius, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextInput, type TextInputHandle } from '#/foundation/TextInput';
import { keepsFocus } from '#/platform/keepsFocus';
import { dismissKeyboard, openKeyboard } from '#/platform/keyboard';
import { phone } from '#/platform/phone';
import type { Navigation, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { useVisit } from '#/router/useVisit';
import { openMenuItemAction } from '#/state/actions/menu/menuOpening';
import { type MenuSearchItem, resetMenuItemSearchAction, searchMenuItemsAction } from '#/state/actions/menu/menuSearch';
import { trackSearchMenuItem } from '#/state/analytics/menu';
import { MENU_ITEM_SEARCH_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useRememberedTab } from './useRememberedTab';

/**
 * Shorter texts start no search: "la" does nothing, "lat" is sent. The same limit holds for
 * typing, coming back, a change of place and the offer to retry.
 */
const MIN_CHARACTERS = 3;
/** No name of food comes near it. */
const LONGEST_NAME = 100;
/** Once the tab has come to rest. */
const FOCUS_MS = 350;
const screen = { app_screen_view: MENU_ITEM_SEARCH_SCREEN };

/** The field takes the keyboard when there is nothing yet to look at, and lets it go before the tab leaves. */
function useReadyField(navigation: Navigation, hasResults: boolean) {
  // Gives back the ref that the screen has to attach to its field; until then focus and blur do
  // nothing.
  const field = useRef<TextInputHandle>(null);
  // Kept in a ref so that both events and the unmounting can stop the same timer.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  useNavigationEvent(navigation, 'didFocus', () => {
    // Stops an earlier timer, so two focus events in a row leave just one.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => !hasResults && field.current?.focus(), FOCUS_MS);
  });
  useNavigationEvent(navigation, 'willBlur', () => {
    // A visit shorter than the delay must stop the timer too, or the field would take the keyboard
    // on a page already left.
    clearTimeout(timer.current);
    field.current?.blur();
  });
  return field;
}

type RowProps = { item: MenuSearchItem; onPress: (item: MenuSearchItem) => void };

/**
 * The second line leaves out what is missing: "Coffee / Latte" with both names, "Coffee" without
 * the item's, with no stray slash.
 */
const FoundItem = ({ item, onPress }: RowProps) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    accessibilityRole="button"
    onPress={() => onPress(item)}
    testID="menu_search_item"
  >
    <View style={styles.picture}>
      <FoodPicture url={item.imageUrl} size={ImageSize.MENU_RECENT_FAVORITE} style={styles.image} />
    </View>
    <View style={styles.texts}>
      <Text style={textStyles.heading} numberOfLines={2}>
        {item.description}
      </Text>
      <Text style={textStyles.small} numberOfLines={2}>
        {[item.categoryName, item.displayName].filter(Boolean).join(' / ')}
      </Text>
    </View>
    <Icon name="next" size={20} color={colors.gray} />
  </Pressable>
);

/** What was found before stays in the list until something new is. */
const SearchSign = ({ isSearching }: { isSearching: boolean }) => (
  <View>
    <Icon name="search" size={SIGN} color={colors.gray} />
    <FadingView isVisible={isSearching} delay={QUICK_ANSWER_MS} style={styles.searching}>
      <View accessibilityRole="progressbar" accessibilityLabel="Searching">
        <VectorAnimation name="loading" size={SIGN} />
      </View>
    </FadingView>
  </View>
);

/** What there is to say when there is nothing to list. */
function Face({ text, search }: { text: string; search: (text: string) => void }) {
  // The order of the cases matters. Loading hides an earlier error, and an error counts before the
  // results, because older ones may still be in the state.
  const { isLoading, error, menuItems } = useAppSelector(state => state.menuSearch);
  if (isLoading) return <PageFace picture="search" title="Looking in the kitchen …" />;
  // When the text has become too short to search again, a retry would make no sense, so the error
  // falls through to the opening prompt.
  if (error && text.length >= MIN_CHARACTERS) {
    return <FailedFace title="We couldn’t search the menu" error={error} onRetry={() => search(text)} />;
  }
  // Null means that nothing has been looked for, an empty list that nothing was found. Only the
  // latter says "No results".
  return menuItems && !error ? (
    <PageFace picture="search" title="No results" text="Try another word, or look around the menu." />
  ) : (
    <PageFace picture="food" title="What are you craving?" text="Three letters are enough." />
  );
}

/** Finds by name what the order's store makes. */
export function MenuItemSearchScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { menuItems, isLoading, error } = useAppSelector(state => state.menuSearch);
  const storeNumber = useAppSelector(state => state.orderSetup.orderSelectedStore?.storeNumber);
  // Separate from the results in the store, which may belong to an earlier text while a new search
  // runs.
  const [inputValue, setInputValue] = useState('');
  const [isInUse, setIsInUse] = useState(false);
  // An empty list of results counts as something to look at, so the keyboard stays down for it.
  const field = useReadyField(navigation, menuItems !== null);
  useRememberedTab(navigation, MenuLandingTabName.SEARCH);

  // A reset to null reports nothing. An empty list is reported without the text, a filled one with
  // it.
  useChange(menuItems, found => {
    if (found?.length === 0) trackSearchMenuItem('order_search_no_results', screen);
    else if (found) trackSearchMenuItem('order_search', { ...screen, search_term: inputValue });
  });

  // Takes the text as an argument, since a value just typed isn't in the state before the next
  // render.
  const search = (text: string) => {
    captureSentryBreadcrumb('Search Order', USER_ACTION_BUTTON_CLICK);
    dispatch(searchMenuItemsAction(text, storeNumber ?? ''));
  };
  // The results are shared state and may be left from before, so a visit begins without them.
  // Coming back to the screen keeps the text and asks again if it is long enough.
  useVisit(navigation, {
    begin: () => dispatch(resetMenuItemSearchAction()),
    resume: () => inputValue.length >= MIN_CHARACTERS && search(inputValue),
  });
  // Deleting "latte" down to "la" starts no search and no reset, so the rows found before stay
  // listed.
  const type = (text: string) => {
    setInputValue(text);
    if (text.length >= MIN_CHARACTERS) search(text);
  };
  // Another store, or another way to get the order, has another menu.
  const place = useAppSelector(({ menu }) => `${menu.orderStoreNumber} ${menu.isForDelivery}`);
  // The place is joined into one string so that it compares by value: "01204 false" differs from
  // "00571 false" and from "01204 true". The reset comes before the search, so the old menu's rows
  // are gone while the new answer is awaited, and the reset can't undo the search.
  useChange(place, () => {
    dispatch(resetMenuItemSearchAction());
    if (inputValue.length >= MIN_CHARACTERS) search(inputValue);
  });
  // Empties both halves, the text here and the results in the store; with the text alone gone, the
  // old rows would remain. The keyboard opens for the next word.
  const clear = () => {
    setInputValue('');
    dispatch(resetMenuItemSearchAction());
    openKeyboard(field.current);
  };
  // The report names the chosen item, or the typed text if the item has no display name. Both are
  // read before the item opens.
  const open = useButtonPress((item: MenuSearchItem) => {
    dismissKeyboard();
    trackSearchMenuItem('order_search', {
      ...screen,
      ...(item.displayName ? { search_item_selected: item.displayName } : { search_term: inputValue }),
    });
    dispatch(openMenuItemAction(item, MENU_ITEM_SEARCH_SCREEN));
  });

  // An item can be found under two categories, so the row keys end in the index. Taps are handled
  // while the keyboard is up, so the first tap on a row opens it instead of just closing the
  // keyboard.
  return (
    <>
      <View style={styles.bar}>
        <View style={[styles.field, isInUse && styles.fieldInUse]}>
          <SearchSign isSearching={isLoading} />
          <TextInput
            ref={field}
            style={styles.input}
            value={inputValue}
            onChangeText={type}
            onFocus={() => setIsInUse(true)}
            onBlur={() => setIsInUse(false)}
            placeholder={isInUse ? '' : 'Find an item'}
            placeholderTextColor={colors.gray}
            maxLength={LONGEST_NAME}
            autoCorrect={false}
            keyboardType={phone.os === 'android' ? 'email-address' : 'default'}
            returnKeyType="search"
            accessibilityLabel="Find an item"
            testID="menu_search_txt_field"
          />
          <FadingView isVisible={inputValue !== ''}>
            <HeaderControl name="Clear the search" onPress={clear} testID="clear_search_bttn" style={styles.clear}>
              <Icon name="close" size={18} color={colors.gray} />
            </HeaderControl>
          </FadingView>
        </View>
      </View>
      <View style={flex1} {...keepsFocus}>
        <FlatList
          // What was found for another text is no answer to one that couldn't be searched for.
          data={error ? null : menuItems}
          keyExtractor={({ menuItemId, productGroupId }, index) => `${menuItemId || productGroupId}-${index}`}
          renderItem={({ item }) => <FoundItem item={item} onPress={open} />}
          ListEmptyComponent={<Face text={inputValue} search={search} />}
          ListFooterComponent={KeyboardRoom}
          contentContainerStyle={styles.list}
          keyboardShouldPersistTaps="handled"
        />
      </View>
    </>
  );
}

/**
 * Used by the search sign further up. That works because the component reads it when it draws,
 * after the module has loaded.
 */
const SIGN = 20;
/**
 * Shared by the frame and the picture in it, so the two stay the same size and the rounded corners
 * clip the picture itself.
 */
const PICTURE = { width: 72, height: 54 };

/**
 * The loading layer has the field's own background, so it hides the magnifier beneath. The field
 * in use changes just the border's color, so nothing moves on focus. The list's content grows to
 * the full height, which gives a face the whole page.
 */
const styles = StyleSheet.create({
  bar: { paddingVertical: gap, paddingHorizontal: sideMargin, backgroundColor: colors.white },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    paddingLeft: 14,
    borderRadius: pillRadius,
    borderWidth: 1,
    borderColor: colors.separator,
    backgroundColor: colors.concrete,
  },
  searching: { ...StyleSheet.absoluteFill, backgroundColor: colors.concrete },
  fieldInUse: { borderColor: colors.red },
  input: { ...textStyles.body, flex: 1, alignSelf: 'stretch', minWidth: 0, paddingVertical: 10, paddingHorizontal: 8 },
  clear: { paddingHorizontal: 0 },
  list: { flexGrow: 1, paddingBottom: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    minHeight: touchSize,
    paddingVertical: 10,
    paddingHorizontal: sideMargin,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.lightGrey },
  picture: { ...PICTURE, borderRadius: innerRadius, overflow: 'hidden', backgroundColor: colors.whiteRock },
  image: PICTURE,
  texts: { flex: 1, gap: 2 },
});
