import { getErrorMessage } from '#/foundation/errorMessages';
import type { ApiError } from '#/foundation/errors';
import { isUnanswered } from '#/state/services/api/lostAnswers';
import { PageFace } from './PageFace';

/** Whose fault it is decides what the customer can do. */
export const failureCauses = {
  connection: { picture: 'offline', text: getErrorMessage('noConnection') },
  server: { picture: 'warning', text: getErrorMessage('ourFault') },
} as const;

type Props = { title: string; error: ApiError | null; onRetry: () => void };

/** Stands in place of what couldn't be loaded, so that nobody takes it for empty. */
export const FailedFace = ({ title, error, onRetry }: Props) => (
  <PageFace
    {...failureCauses[error && isUnanswered(error) ? 'connection' : 'server']}
    title={title}
    button={{ text: 'Try Again', onPress: onRetry, testID: 'try_again_bttn' }}
  />
);
