/** What the API client makes of a request that nobody answered. The gateway may have done as asked all the same. */
export const isUnanswered = (error?: { error?: string }) => error?.error === 'Error-0';
