import type { ApiError } from '../../foundation/errors';
import { isConnectionLost } from '../../state/services/api/failures';

/** What a `PageFace` says of a request that failed. */
export const describeTrouble = (error: ApiError) =>
  isConnectionLost(error)
    ? ({ picture: 'offline', text: 'Please check your connection, or try again in a moment.' } as const)
    : ({ picture: 'warning', text: 'That’s on our side. Please try again in a moment.' } as const);
