/*
 * Draws the search field with its clear button, the button that leads back to the phone's location
 * and, below them, the results. The decisions lie in usePlaceSearch: events of the field and the
 * buttons go to its functions, and the text, isActive and showsResults that come back settle what
 * is drawn. The predictions are read from the store's search state, and a pressed row returns to
 * the hook through deeds.choose. The results are mounted only while showsResults is true, when the
 * box also gets a background to cover what lies below.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { cardStyles } from '#/common/cells/cardStyles';
import { HeaderControl } from '#/common/headers/HeaderControl';
import { FadingView } from '#/common/pictures/FadingView';
import { Icon } from '#/common/pictures/Icon';
import { Picture, type PictureSource } from '#/common/pictures/Picture';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { LONGEST_PLACE } from '#/foundation/constants';
import { getDeviceWidth } from '#/foundation/layout';
import { pillRadius, sideMargin, textStyles } from '#/foundation/scale';
import { TextInput } from '#/foundation/TextInput';
import { keepsFocus } from '#/platform/keepsFocus';
import { phone } from '#/platform/phone';
import { useAppSelector } from '#/state/hooks';
import { SearchResults } from './SearchResults';
import { type SearchProps, usePlaceSearch } from './usePlaceSearch';

/**
 * The whole object is also handed to the hook, which reads the callbacks and showUseMyLocation
 * from it; the props added here concern the drawing alone.
 */
type Props = SearchProps & {
  /** Offers to recentre though nobody is typing. */
  showRecenterButton?: boolean;
  autoFocus?: boolean;
  /**
   * An empty string falls back to the default text too, whereas the colour below falls back only
   * when it is left out.
   */
  placeholderText?: string;
  placeholderTextColorStyle?: string;
  searchBoxLogoSource?: PictureSource;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  recenterButtonContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Has an effect only while the results are shown.
   */
  resultsListContainerStyle?: StyleProp<ViewStyle>;
};

const RECENTER_FADE_MS = 600;

/**
 * When showRecenterButton is off, the focus of the field is all that keeps this button visible. If
 * a press took that focus, the button would begin to fade before the press was complete, so the
 * wrapper leaves the focus where it is.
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
export function StoreSearch(props: Props) {
  // On a list the recentre button is left out of the tree altogether; on a map it stays mounted
  // and fades in and out.
  const { showUseMyLocation: isOnList = false, showRecenterButton = false } = props;
  const search = useAppSelector(state => state.search);
  // The rest, deeds, holds the hook's functions. They share its state and refs, so the field's
  // focus, blur and submit events must all stay wired to them: blur, for one, relies on what
  // submit noted just before.
  const { field, text, isActive, showsResults, ...deeds } = usePlaceSearch(props);
  return (
    <View style={[styles.box, showsResults && styles.covering, props.style]} pointerEvents="box-none">
      <View style={[styles.bar, props.containerStyle]} pointerEvents="box-none">
        <View style={styles.field}>
          <Picture source={props.searchBoxLogoSource ?? 'search'} size={18} tint={colors.boulder} />
          <TextInput
            ref={field}
            style={styles.input}
            value={text}
            onChangeText={deeds.type}
            onFocus={deeds.focus}
            onBlur={deeds.blur}
            onKeyPress={deeds.leaveByKey}
            onSubmitEditing={deeds.submit}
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
            <HeaderControl
              name="Clear the search"
              onPress={deeds.clear}
              testID="clear_search_bttn"
              style={styles.clear}
            >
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
            <RecenterButton onPress={deeds.recenter} />
          </FadingView>
        )}
      </View>
      {showsResults && (
        <SearchResults search={search} onChoose={deeds.choose} style={props.resultsListContainerStyle} />
      )}
    </View>
  );
}

/**
 * The field is 46 high and sits at the bottom of the bar, which leaves 12 above it.
 */
export const SEARCH_BAR_HEIGHT = 58;

/** The whole placeholder has to be read on small phones too, also beside another button. */
function getTextSize() {
  const width = getDeviceWidth();
  // The limits belong to the larger size: a width of 349 gives the caption size, 350 to 381 the
  // small one, and 382 or more the body size.
  if (width < 350) return textStyles.caption.fontSize;
  return width < 382 ? textStyles.small.fontSize : textStyles.body.fontSize;
}

/**
 * getTextSize runs once, when this module is loaded, so a later change of width does not alter the
 * text. In the input style its fontSize has to follow the spread body style, which would otherwise
 * override it.
 */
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
    fontSize: getTextSize(),
  },
  clear: { paddingHorizontal: 0 },
  recenter: { width: 44 },
  recenterContent: { marginHorizontal: 0 },
});
