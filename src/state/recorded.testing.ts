import { vi } from 'vitest';

/** All that a test saw leave the app: reports, events, and what was written to the console. */
export const recorded: unknown[] = [];

const written = (fact: unknown) => (fact instanceof Error ? [fact.name, fact.message, fact.stack] : fact);

/** The same module, whose every call is written down. */
export const recordCalls = (module: Record<string, (...facts: unknown[]) => unknown>) =>
  Object.fromEntries(
    Object.entries(module).map(([name, call]) => [
      name,
      (...facts: unknown[]) => {
        recorded.push(name, ...facts.map(written));
        return call(...facts);
      },
    ]),
  );

export function recordConsole() {
  for (const level of ['log', 'info', 'warn', 'error', 'debug'] as const) {
    vi.spyOn(console, level).mockImplementation((...said) => recorded.push(said));
  }
}
