/**
 * Takes the browser's own word for it and sends no request.
 */
export const hasConnection = async () => navigator.onLine;
