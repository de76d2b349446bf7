import { StyleSheet, View } from 'react-native';
import { FailedFace } from '#/common/faces/FailedFace';
import { LoadingCircle } from '#/common/faces/LoadingCircle';
import type { ApiError } from '#/foundation/errors';

type Props = { error: ApiError | null; onRetry: () => void };

/** Stands below the cards that are known while the gateway has yet to tell more of them. */
export const CardsToCome = ({ error, onRetry }: Props) =>
  error ? (
    <FailedFace title="We couldn’t update your cards" error={error} onRetry={onRetry} />
  ) : (
    <View style={styles.waiting}>
      <LoadingCircle />
    </View>
  );

const styles = StyleSheet.create({ waiting: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' } });
