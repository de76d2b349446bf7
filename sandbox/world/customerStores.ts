import type { DeliveryMethods } from '../../src/foundation/constants';

/** The stores that a customer has to do with. */
export type CustomerStores = {
  favorites: { customerFavoriteID: string; storeNumber: string }[];
  /** Of earlier orders, the last one first. */
  recents: string[];
  /** Where the next order goes. */
  chosen?: string;
  /** And how it gets to the customer. */
  deliveryMethod?: DeliveryMethods;
};

export const createCustomerStores = () =>
  new Map<string, CustomerStores>([
    [
      '100021',
      {
        favorites: [
          { customerFavoriteID: '9001', storeNumber: '00571' },
          { customerFavoriteID: '9002', storeNumber: '00342' },
          { customerFavoriteID: '9003', storeNumber: '05421' },
        ],
        recents: ['00571', '01204', '00877'],
      },
    ],
  ]);
