/*
 * Fills its room with a loading circle, or with a failure and its retry once there is an error.
 */
import { StyleSheet, View } from 'react-native';
import { FailedFace } from '#/common/faces/FailedFace';
import { LoadingCircle } from '#/common/faces/LoadingCircle';
import type { ApiError } from '#/foundation/errors';
import { gap } from '#/foundation/scale';

/**
 * Null draws the loading circle, so the parent has to take this component away when the cards have
 * arrived.
 */
type Props = { error: ApiError | null; onRetry: () => void };

/** Stands below the cards that Home knows, until the gateway has told of all. */
export const CardsToCome = ({ error, onRetry }: Props) =>
  error ? (
    <FailedFace title="We couldn’t update your cards" error={error} onRetry={onRetry} />
  ) : (
    <View style={styles.waiting}>
      <LoadingCircle />
    </View>
  );

const styles = StyleSheet.create({
  waiting: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: gap },
});
