import { format } from 'node:util';
import { afterEach, expect } from '@jest/globals';

/** What a test has React complain of, or the app report. Timers go on while React's `act` ends, which it takes for a fault. */
export const expected = [/was not wrapped in act/];

// On a phone nobody reads it.
const complaints: string[] = [];
console.error = (...words) => complaints.push(format(...words));
afterEach(() => expect(complaints.splice(0).filter(text => !expected.some(one => one.test(text)))).toEqual([]));
