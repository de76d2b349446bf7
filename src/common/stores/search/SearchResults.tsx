/*
 * Draws the places found for the typed text as a list, whose rows hand the pressed prediction to
 * onChoose. The same search state also decides what an empty list shows: waiting, failure, no
 * match or nothing at all. Taps reach the rows while the keyboard is up, so the first tap on a row
 * already chooses it.
 */
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BusinessAddressListItem, ResidentialAddressListItem } from '#/common/cells/AddressListItem';
import { PageFace } from '#/common/faces/PageFace';
import { KeyboardRoom } from '#/common/fields/KeyboardRoom';
import { ESTABLISHMENT_ADDRESS_TYPE, STORE_SEARCH_VARIANT } from '#/foundation/constants';
import { gap } from '#/foundation/scale';
import { keepsFocus } from '#/platform/keepsFocus';
import { BottomEdge } from '#/platform/overlay';
import type { PlacePrediction } from '#/state/actions/stores/placeSearch';
import type { RootState } from '#/state/storeRef';

type Props = {
  search: RootState['search'];
  onChoose: (prediction: PlacePrediction) => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * The list draws this only while it has no predictions, so loading or an error never hides places
 * that are still there. Loading is tested first and therefore wins over an error.
 */
function NoResults({ isLoading, error, predictions }: RootState['search']) {
  if (isLoading) return <PageFace picture="search" title="Looking for places …" />;
  if (error) {
    return <PageFace picture="warning" title="We can’t look up places right now" text="Type on to try it again." />;
  }
  // Null or undefined means that there is no answer to speak of; an empty array is an answer
  // without a match and goes on to the last face.
  if (!predictions) return null;
  return <PageFace picture="search" title="We can’t find that place" text="Try a street, a town or a ZIP code." />;
}

/** Room for the keyboard, which covers the phone’s own edge too, or else for that edge: a row is as high as its highest part. */
const ListEnd = () => (
  <View style={styles.end}>
    <KeyboardRoom />
    <BottomEdge />
  </View>
);

/** The places that the typed text may mean. */
export const SearchResults = ({ search, onChoose, style }: Props) => (
  <View style={[styles.results, style]} {...keepsFocus}>
    <FlatList
      data={search.predictions}
      keyExtractor={({ id }, index) => id ?? String(index)}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={styles.list}
      ListEmptyComponent={<NoResults {...search} />}
      ListFooterComponent={ListEnd}
      renderItem={({ item, index }) => {
        // One matching entry among the types is enough for the business row.
        const Row = item.types.includes(ESTABLISHMENT_ADDRESS_TYPE)
          ? BusinessAddressListItem
          : ResidentialAddressListItem;
        return <Row item={item} index={index} variant={STORE_SEARCH_VARIANT} onListItemPress={() => onChoose(item)} />;
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  results: { flex: 1 },
  list: { gap, paddingVertical: 8 },
  end: { flexDirection: 'row' },
});
