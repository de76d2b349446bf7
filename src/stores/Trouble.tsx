import { StyleSheet } from 'react-native';
import type { IconName } from '../common/Icon';
import { PanelButton } from '../common/PanelButton';
import { useAppSelector } from '../state/hooks';
import { StoresMessage } from './StoresMessage';

type TroubleText = { icon: IconName; title: string; text: string; canRetry?: boolean };

const OFFLINE = {
  icon: 'offline',
  text: 'Please check your connection, or try again in a moment.',
  canRetry: true,
} as const;

const texts = {
  storesFailed: { ...OFFLINE, title: 'We couldn’t load the stores' },
  storeFailed: { ...OFFLINE, title: 'We couldn’t load this store' },
  noStores: { icon: 'store', title: 'No stores near there', text: 'Try another town, address or ZIP code.' },
  placeLost: {
    icon: 'search',
    title: 'We can’t find that place',
    text: 'Choose it once more, or try a town or a ZIP code nearby.',
  },
} satisfies Record<string, TroubleText>;

type TroubleKind = keyof typeof texts;

/** What kept the last search from showing stores. */
export function useSearchTrouble(isPlaceLost: boolean): TroubleKind | undefined {
  const { isLoading, error, foundNoStores } = useAppSelector(state => state.stores);
  if (isLoading) return undefined;
  if (isPlaceLost) return 'placeLost';
  if (error) return 'storesFailed';
  return foundNoStores ? 'noStores' : undefined;
}

type Props = { kind: TroubleKind; onRetry: () => void };

/** Says calmly what went wrong, and how to go on. */
export function Trouble({ kind, onRetry }: Props) {
  const { canRetry, ...message }: TroubleText = texts[kind];
  return (
    <StoresMessage {...message}>
      {canRetry && (
        <PanelButton style={styles.button} onPress={onRetry} testID="try_again_bttn">
          Try Again
        </PanelButton>
      )}
    </StoresMessage>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 20, minWidth: 160 } });
