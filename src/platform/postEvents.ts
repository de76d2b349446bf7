const PATIENCE_MS = 20_000;

/** Posts JSON, and gives up on a server that keeps silent, so that what waits behind it gets its turn. */
export async function postEvents(url: string, body: string, { headers, ...rest }: Omit<RequestInit, 'body'> = {}) {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), PATIENCE_MS);
  try {
    return await fetch(url, {
      ...rest,
      method: 'POST',
      headers: { 'content-type': 'application/json', ...headers },
      body,
      signal: patience.signal,
    });
  } finally {
    clearTimeout(timer);
  }
}
