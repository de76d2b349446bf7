import { readNumber, type SentNumber } from '#/foundation/sent';

/** Gateways write the id of a card as a number or as its digits. The app compares ids strictly, so it holds numbers alone. */
export type SentCardId = SentNumber;

export const readCardId = readNumber;
