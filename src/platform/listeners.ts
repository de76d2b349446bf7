/** The listeners of one event. */
export function createListeners<Event extends unknown[] = []>() {
  const listeners = new Set<(...event: Event) => void>();
  return {
    add(listener: (...event: Event) => void) {
      // Wrapped, so that one function registered twice counts twice and each registration ends alone.
      const registered = (...event: Event) => listener(...event);
      listeners.add(registered);
      return { remove: () => void listeners.delete(registered) };
    },
    /** Answers what they answer: a promise from those who take longer. */
    call: (...event: Event) => [...listeners].map(listener => listener(...event)),
  };
}
