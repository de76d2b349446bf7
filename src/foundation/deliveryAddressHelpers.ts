import type { Sent } from './sent';

type Text = string | null | undefined;

/** A place's name stands before its address, unless the address says it already. */
export const getDeliveryAddressWithZipCode = (formattedAddress: string, name: string) =>
  formattedAddress.includes(name) ? formattedAddress.trim() : `${name.trim()}, ${formattedAddress.trim()}`;

export const getStructuredAddress = (formattedAddress: Text, displayName: Sent<{ text: string }> | null | undefined) =>
  typeof formattedAddress === 'string' && displayName
    ? getDeliveryAddressWithZipCode(formattedAddress, displayName.text ?? '')
    : undefined;
