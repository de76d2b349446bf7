/** Lets each id through a single time: what happened once is counted once, however often a screen comes back. */
export function createOnce() {
  const met = new Set<string | number>();
  return (id: string | number): boolean => {
    const isNew = !met.has(id);
    met.add(id);
    return isNew;
  };
}
