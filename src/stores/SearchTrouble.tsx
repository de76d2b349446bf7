import { StyleSheet } from 'react-native';
import type { IconName } from '../common/Icon';
import { PanelButton } from '../common/PanelButton';
import { useAppSelector } from '../state/hooks';
import { StoresMessage } from './StoresMessage';

type Trouble = { icon: IconName; title: string; text: string; canRetry?: boolean };

export const troubles = {
  placeLost: {
    icon: 'search',
    title: 'We can’t find that place',
    text: 'Choose it once more, or try a town or a ZIP code nearby.',
  },
  failed: {
    icon: 'offline',
    title: 'We couldn’t load the stores',
    text: 'Please check your connection, or try again in a moment.',
    canRetry: true,
  },
  storeFailed: {
    icon: 'offline',
    title: 'We couldn’t load this store',
    text: 'Please check your connection, or try again in a moment.',
    canRetry: true,
  },
  noStores: {
    icon: 'store',
    title: 'No stores near there',
    text: 'Try another town, address or ZIP code.',
  },
} satisfies Record<string, Trouble>;

/** What kept the last search from showing stores. */
export function useSearchTrouble(isPlaceLost: boolean): Trouble | undefined {
  const { isLoading, error, foundNoStores } = useAppSelector(state => state.stores);
  if (isLoading) return undefined;
  if (isPlaceLost) return troubles.placeLost;
  if (error) return troubles.failed;
  return foundNoStores ? troubles.noStores : undefined;
}

type Props = { trouble: Trouble; onRetry: () => void };

export const SearchTrouble = ({ trouble: { canRetry, ...message }, onRetry }: Props) => (
  <StoresMessage {...message}>
    {canRetry && (
      <PanelButton style={styles.button} onPress={onRetry} testID="try_again_bttn">
        Try Again
      </PanelButton>
    )}
  </StoresMessage>
);

const styles = StyleSheet.create({ button: { marginTop: 20, minWidth: 160 } });
