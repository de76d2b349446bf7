type Part = string | null | undefined;

/** Servers write the same address in three ways. */
export type PostalAddress =
  | { addressLine1: Part; city?: Part; state?: Part; zipCode?: Part }
  | { address: Part; city?: Part; state?: Part; zip?: Part }
  | { streetAddress: Part; city?: Part; state?: Part; zipcode?: Part };

export type NormalizedAddress = { address?: Part; city?: Part; state?: Part; zip?: Part };

export function normalizeAddress(from: PostalAddress | null | undefined): NormalizedAddress | undefined {
  if (!from) return {};
  const { city, state } = from;
  if ('addressLine1' in from) return { address: from.addressLine1, city, state, zip: from.zipCode };
  if ('address' in from) return { address: from.address, city, state, zip: from.zip };
  if ('streetAddress' in from) return { address: from.streetAddress, city, state, zip: from.zipcode };
  return undefined;
}

/** The address in one line; empty where the town or its ZIP code is missing, without which nobody finds it. */
export function formatAddress(address: NormalizedAddress | null | undefined): string {
  if (!address?.city || !address.zip) return '';
  return [address.address, address.city, address.state, address.zip].filter(Boolean).join(', ');
}
