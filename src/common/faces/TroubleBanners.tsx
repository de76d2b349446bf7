import { CLIENT_ORDERING_ERROR_DESCRIPTION } from '#/foundation/constants';
import { ErrorDisplayType } from '#/foundation/errors';
import { ErrorBanner } from './ErrorBanner';

/** What the app itself finds wrong with an order, each in a banner of its own. */
export const TroubleBanners = ({ troubles }: { troubles: readonly string[] }) =>
  troubles.map(messageDescription => (
    <ErrorBanner
      key={messageDescription}
      error={{
        error: 'ERROR',
        description: CLIENT_ORDERING_ERROR_DESCRIPTION,
        messageDescription,
        displayType: ErrorDisplayType.BANNER,
      }}
    />
  ));
