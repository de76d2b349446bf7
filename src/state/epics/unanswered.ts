/** What the API client makes of a request that nobody answered. The gateway may have done as asked all the same. */
export const isUnanswered = (error?: { error?: string }) => error?.error === 'Error-0';

/** An answer that never came, or said nothing, or came from something that stands before the service. */
export const isUndecided = ({ error }: { error?: string }) => /^(Error-|ME000)/.test(error ?? '');
