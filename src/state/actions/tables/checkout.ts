/**
 * Adds nothing to a union, because `never` disappears in it.
 */
export type CheckoutActions = never;
