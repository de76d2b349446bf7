import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { ErrorDisplayType } from '#/foundation/errors';
import { useAppSelector } from '#/state/hooks';

const STALE = {
  displayType: ErrorDisplayType.BANNER,
  messageDescription: 'We couldn’t refresh your gift cards. Their balances may have changed.',
};

/** Over cards that stay to be seen although they couldn't be loaded anew. */
export const StaleCardsBanner = () => <ErrorBanner error={useAppSelector(state => state.giftCards.error) && STALE} />;
