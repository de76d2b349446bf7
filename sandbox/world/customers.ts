/** Somebody whom the chain knows as a customer. */
export type Customer = {
  customerId: string;
  /** How analytics and advertising know the customer. */
  altCustomerId: string;
  digitalCustomerId: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  phoneNumber: string;
  gender?: string;
  /** Like 1990-05-14. */
  birthdate?: string;
  /** An outside service has seen an ID. */
  hasProvedAge?: boolean;
  /** The customer's own word for being old enough. */
  hasClaimedAge?: boolean;
  /** By category, like EMAILPREFERENCE. */
  preferences: Record<string, string>;
  /** Works in the stores, by this number. */
  associateId?: string;
  associateTries?: number;
  rewardsCardNumber: string;
  customerRewardCardId: string;
  /** The log-in that counts; a customer is served on one device at a time. */
  sessionId?: string;
};

/** In years; none for somebody whose birthday nobody knows. */
export function ageOf({ birthdate }: Customer) {
  if (!birthdate) return undefined;
  const now = new Date();
  const hadBirthday = now.toISOString().slice(5, 10) >= birthdate.slice(5);
  return now.getUTCFullYear() - new Date(birthdate).getUTCFullYear() - (hadBirthday ? 0 : 1);
}

type Details = Pick<Customer, 'firstName' | 'lastName' | 'emailAddress' | 'phoneNumber'> & Partial<Customer>;

export const describeVerifications = ({ hasProvedAge, hasClaimedAge }: Customer) =>
  hasProvedAge || hasClaimedAge
    ? [
        {
          verificationType: 'TOBACCO_AGE',
          verificationStatus: 'VERIFIED',
          verificationMethod: hasProvedAge ? 'VERATAD' : 'SELF',
        },
      ]
    : [];

const firstPreferences = {
  COMMUNICATIONPREFERENCE: 'both',
  EMAILPREFERENCE: 'yes',
  PUSHPREFERENCE: 'yes',
  DISPLAYSTORE: 'yes',
  TOBACCOLOYALTYPREFERENCE: 'NO',
  ROUNDUPPREFERENCE: 'inactive',
};

/** All the ids of a customer follow from the first. */
export const createCustomer = (customerId: string, { preferences, ...details }: Details): Customer => ({
  preferences: { ...firstPreferences, ...preferences },
  customerId,
  altCustomerId: `A${customerId}`,
  digitalCustomerId: `D${customerId}`,
  rewardsCardNumber: `6014072${customerId}`,
  customerRewardCardId: `R${customerId}`,
  ...details,
});

export const createCustomers = () => [
  createCustomer('100021', {
    firstName: 'Ann',
    lastName: 'Hartley',
    emailAddress: 'ann@example.com',
    phoneNumber: '5550100121',
    birthdate: '1990-05-14',
    hasClaimedAge: true,
    preferences: { TOBACCOLOYALTYPREFERENCE: 'YES' },
  }),
  createCustomer('100022', {
    firstName: 'Ben',
    lastName: 'Okafor',
    emailAddress: 'ben@example.com',
    phoneNumber: '5550100122',
    birthdate: '2001-09-02',
    hasProvedAge: true,
  }),
  createCustomer('100023', {
    firstName: 'Cleo',
    lastName: 'Marsh',
    emailAddress: 'cleo@example.com',
    phoneNumber: '5550100123',
    birthdate: '1984-01-30',
  }),
];
