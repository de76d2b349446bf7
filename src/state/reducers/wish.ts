import type { ApiError } from '#/foundation/errors';

/** Something that the customer waits for: whether it is under way, and how it failed. */
export type Wish = { readonly isLoading: boolean; readonly error: ApiError | null };

export const idle: Wish = { isLoading: false, error: null };
export const underWay: Wish = { isLoading: true, error: null };
export const failed = (error: ApiError): Wish => ({ isLoading: false, error });
