import { defer, Subject } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { signIn } from '#/state/store.testing';
import { inSequence } from './inSequence';

let sent: string[];
const ask = (choice: string, answer = new Subject<string>()) => {
  const request = defer(() => {
    sent.push(choice);
    return answer;
  });
  return request.pipe(inSequence('store')).subscribe({ error: () => {} });
};

beforeEach(() => {
  vi.useFakeTimers();
  sent = [];
  // Each test has a customer of its own.
  signIn({ customerId: expect.getState().currentTestName });
});
afterEach(() => void vi.useRealTimers());

it.each([
  ['has an answer', (answer: Subject<string>) => answer.complete()],
  ['fails', (answer: Subject<string>) => answer.error('No')],
])('sends the last choice once the first %s, and none that was given up before its turn', (_, end) => {
  const answer = new Subject<string>();
  ask('first', answer).unsubscribe();
  ask('second').unsubscribe();
  ask('third');
  expect(sent).toEqual(['first']);
  end(answer);
  expect(sent).toEqual(['first', 'third']);
});

it('waits ten seconds at most for an answer that nobody else waits for', () => {
  const first = ask('first');
  ask('second');
  vi.advanceTimersByTime(20_000);
  expect(sent).toEqual(['first']);
  first.unsubscribe();
  vi.advanceTimersByTime(9999);
  expect(sent).toEqual(['first']);
  vi.advanceTimersByTime(1);
  expect(sent).toEqual(['first', 'second']);
});

it('lets nobody wait for the customer before', () => {
  ask('first');
  signIn({ customerId: 'next' });
  ask('second');
  expect(sent).toEqual(['first', 'second']);
});

it('sends nothing of a customer who has signed out before its turn', () => {
  const answer = new Subject<string>();
  ask('first', answer);
  const second = ask('second');
  signIn({ customerId: 'next' });
  answer.complete();
  expect(sent).toEqual(['first']);
  expect(second.closed).toBe(true);
});
