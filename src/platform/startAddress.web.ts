/** What the app was started with. Taken once, lest a reload does it all again. */
export function takeFromAddress(name: string) {
  const address = new URL(window.location.href);
  const value = address.searchParams.get(name);
  if (value === null) return undefined;
  address.searchParams.delete(name);
  window.history.replaceState(window.history.state, '', address);
  return value;
}
