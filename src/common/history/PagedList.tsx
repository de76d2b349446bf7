import type { ReactElement } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import type { ApiError } from '#/foundation/errors';
import { flex1, isLowPhone } from '#/foundation/layout';
import { gap, sideMargin } from '#/foundation/scale';
import { FailedFace } from '../faces/FailedFace';
import { FailedPart } from '../faces/FailedPart';
import { LoadingIndicator } from '../faces/LoadingIndicator';

type Props<Row> = {
  /** All that has come so far. */
  rows: readonly Row[];
  isLoading: boolean;
  error: ApiError | null;
  keyOf: (row: Row, place: number) => string;
  draw: (row: Row) => ReactElement;
  /** Asks for the next page; undefined once all have come. */
  onMore?: () => void;
  /** Asks again for the page that failed. */
  onRetry: () => void;
  failedTitle: string;
  /** A `PageFace` for a history in which nothing has happened yet. */
  empty: ReactElement;
  loadingText?: string;
  /** Scrolls with the rows. */
  header?: ReactElement;
};

/** A history that comes in pages, the next one whenever the end is near. What has come stays, whatever happens to the rest. */
export function PagedList<Row>(props: Props<Row>) {
  const { rows, isLoading, error, keyOf, draw, onMore, onRetry, failedTitle, empty, header } = props;
  const { loadingText = 'Please wait, we’re fetching your recent transactions.' } = props;
  const isFirst = rows.length === 0;

  if (isFirst && isLoading) {
    return (
      <View style={flex1}>
        <LoadingIndicator isLoading loadingMessageBelow={loadingText} />
      </View>
    );
  }
  // There the face fills the screen, and nobody should have to look for its button.
  const isFaceFirst = isFirst && isLowPhone();
  const face = error ? <FailedFace title={failedTitle} error={error} onRetry={onRetry} /> : empty;
  const failedText = onMore ? 'The rest couldn’t be loaded.' : 'We couldn’t look for new ones.';
  const end = isLoading ? (
    <ActivityIndicator color={colors.red} accessibilityLabel="Loading" />
  ) : (
    error && <FailedPart text={failedText} onRetry={onRetry} />
  );
  return (
    <FlatList
      style={flex1}
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => draw(item)}
      contentContainerStyle={isFirst ? styles.face : styles.list}
      ListHeaderComponent={isFaceFirst ? null : header}
      ListHeaderComponentStyle={isFirst && header && styles.header}
      ListEmptyComponent={face}
      ListFooterComponent={isFaceFirst ? header : isFirst ? null : end}
      ListFooterComponentStyle={isFaceFirst ? header && styles.header : styles.end}
      onEndReachedThreshold={0.5}
      // What has failed waits for the customer, lest it be asked for at every movement. A history without rows may count as a page.
      onEndReached={() => !isFirst && !isLoading && !error && onMore?.()}
    />
  );
}

const styles = StyleSheet.create({
  face: { flexGrow: 1 },
  // The rows have this room by themselves.
  header: { padding: sideMargin },
  list: { gap, padding: sideMargin },
  end: { paddingVertical: 20 },
});
