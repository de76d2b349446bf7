/*
 * Turns the state of a store search into one message and draws it as a page face. getSearchTrouble
 * and getStoresFailure pick a key of the table of texts, and Trouble looks that key up. A new
 * message thus needs an entry in the table and a condition that returns its key.
 */
import { type ApiError, ErrorDisplayType } from '#/foundation/errors';
import { isUnanswered } from '#/state/services/api/lostAnswers';
import { failureCauses } from '../faces/FailedFace';
import { PageFace } from '../faces/PageFace';
import type { IconName } from '../pictures/Icon';

type TroubleText = { picture: IconName; title: string; text: string; canRetry?: boolean };

/**
 * The entries below set their title after spreading these, so their own title wins over one from
 * the cause.
 */
const OFFLINE = { ...failureCauses.connection, canRetry: true };
const OUR_FAULT = { ...failureCauses.server, canRetry: true };

/**
 * Checked with satisfies and not annotated, so that its keys stay literal and TroubleKind is a
 * union of them instead of any string.
 */
const texts = {
  storesOffline: { ...OFFLINE, title: 'We couldn’t load the stores' },
  storesFailed: { ...OUR_FAULT, title: 'We couldn’t load the stores' },
  /** A dialog has said why. */
  storesMissing: {
    picture: 'store',
    title: 'Your stores aren’t here yet',
    text: 'Please try again in a moment.',
    canRetry: true,
  },
  storeOffline: { ...OFFLINE, title: 'We couldn’t load this store' },
  storeFailed: { ...OUR_FAULT, title: 'We couldn’t load this store' },
  noStores: { picture: 'store', title: 'No stores near there', text: 'Try another town, address or ZIP code.' },
  noStoresAround: { picture: 'store', title: 'No stores near you', text: 'Try a town, an address or a ZIP code.' },
  placeLost: {
    picture: 'search',
    title: 'We can’t find that place',
    text: 'Choose it once more, or try a town or a ZIP code nearby.',
  },
} satisfies Record<string, TroubleText>;

type TroubleKind = keyof typeof texts;

export function getStoresFailure(error: ApiError): TroubleKind {
  // Asked first, so an error with its own dialog gets this text whether or not the request was
  // answered.
  if (error.displayType === ErrorDisplayType.CUSTOM_DIALOG) return 'storesMissing';
  return isUnanswered(error) ? 'storesOffline' : 'storesFailed';
}

type StoreSearchState = {
  isLoading: boolean;
  error?: ApiError | null;
  /** The last search has ended without any. */
  foundNoStores: boolean;
  isAroundPhone: boolean;
};

/** What kept the last search from showing stores. */
export function getSearchTrouble(search: StoreSearchState, isPlaceLost: boolean): TroubleKind | undefined {
  // A running search hides the trouble of the one before it.
  if (search.isLoading) return undefined;
  if (isPlaceLost) return 'placeLost';
  // Must come before the empty result: a failed search may leave no stores either, and "No stores
  // near you" would then claim something nobody knows.
  if (search.error) return getStoresFailure(search.error);
  if (!search.foundNoStores) return undefined;
  return search.isAroundPhone ? 'noStoresAround' : 'noStores';
}

type Props = { kind: TroubleKind; onRetry: () => void };

/** Says calmly what went wrong, and how to go on. */
export function Trouble({ kind, onRetry }: Props) {
  // The annotation makes canRetry readable on all entries, also those without it. It is split off
  // because it only decides about the button.
  const { canRetry, ...message }: TroubleText = texts[kind];
  const retry = { text: 'Try Again', onPress: onRetry, testID: 'try_again_bttn' };
  return <PageFace {...message} button={canRetry ? retry : undefined} />;
}
