import { AgeVerificationPurpose, DEFAULT_TOBACCO_AGE_LIMIT, DeliveryMethods, VerificationMethod } from './constants';

type AgeVerification = { readonly isVerified: boolean; readonly ageVerificationMethod?: string | null };

/** At pickup somebody looks at the customer. For a delivery the age must have been proved before. */
export function canAccessRestrictedCategories(
  age: number | null | undefined,
  method: DeliveryMethods,
  verifications: Readonly<Record<string, AgeVerification | undefined>>,
): boolean {
  if (method !== DeliveryMethods.IN_APP_DELIVERY) return true;
  const proof = verifications[AgeVerificationPurpose.TOBACCO_ACCESS];
  const isProved = proof?.isVerified && proof.ageVerificationMethod === VerificationMethod.VERATAD_VERIFIED;
  return (age ?? 0) >= DEFAULT_TOBACCO_AGE_LIMIT && isProved === true;
}

/** Pizza takes its time, and the customer is told so; a personal one doesn't. */
export function isPizzaCategoryExceptPersonalPizza(categoryName?: string | null): boolean {
  const name = categoryName?.toLowerCase() ?? '';
  return name.includes('pizza') && !name.includes('personal');
}

/** The banner of the menu and the bag. */
export const getDeliveryMethodMetaData = (method: DeliveryMethods) =>
  method === DeliveryMethods.CURBSIDE
    ? ({ icon: 'car', label: 'CURBSIDE PICKUP' } as const)
    : ({ icon: 'store', label: 'STORE PICKUP' } as const);
