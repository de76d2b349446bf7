/*
 * Both turns post to /sandbox/age and differ only in the proof.
 */
import type { Turn } from './turn';

export const ageOfferTurns: Turn[] = [
  { label: 'The chain takes your word for your age', path: 'age', body: { proof: 'claimed' } },
  { label: 'Nobody vouches for your age', path: 'age', body: { proof: 'none' } },
];
