/**
 * Loads the current page again, which starts the app afresh.
 */
export const reloadApp = async () => globalThis.location.reload();
