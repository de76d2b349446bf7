/** Gateways write the id of a card as a number or as its digits. The app compares ids strictly, so it holds numbers alone. */
export type SentCardId = string | number;

export function readCardId(sent?: SentCardId | null): number | undefined {
  const id = sent === '' ? Number.NaN : Number(sent ?? Number.NaN);
  return Number.isNaN(id) ? undefined : id;
}
