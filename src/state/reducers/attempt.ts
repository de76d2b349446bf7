import type { ApiError } from '#/foundation/errors';

/** Something that the customer waits for: whether it is under way, and how it failed. */
export type Attempt = { readonly isLoading: boolean; readonly error: ApiError | null };

export const idle: Attempt = { isLoading: false, error: null };
export const underWay: Attempt = { isLoading: true, error: null };
export const failed = (error: ApiError): Attempt => ({ isLoading: false, error });
