/**
 * The default body keeps the request valid JSON when there is nothing to say.
 */
export const post = (path: string, body: object = {}) =>
  fetch(path, { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) });
