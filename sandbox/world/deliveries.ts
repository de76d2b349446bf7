import { type Address, houseAt, houseLine } from './addresses';
import { larkmoor, type Place, tansyCreek } from './geography';

/** A door, and what the driver is told of it. */
export type Destination = {
  addressId: number;
  address: string;
  place: Place;
  unit?: string;
  phoneNumber?: string;
  instructions?: string;
  isContactless?: boolean;
  /** The gateway was only asked about it so far. */
  isNew?: boolean;
};

const recall = (addressId: number, house: Address): Destination => {
  const { name, state, zipCode } = house.street.town;
  return { addressId, address: `${houseLine(house)}, ${name}, ${state} ${zipCode}, USA`, place: house.place };
};

/** Where customers had something brought, the last place first. Whoever isn't here is new. */
export const createDestinations = () =>
  new Map([
    [
      '100021',
      [
        recall(4101, houseAt(larkmoor, '7th Avenue', 1425)),
        recall(4102, houseAt(larkmoor, 'Main Street', 1310)),
        recall(4103, houseAt(tansyCreek, 'School Street', 720)),
      ],
    ],
  ]);

type Known = { destinations: ReturnType<typeof createDestinations> };

export const findDestinations = ({ destinations }: Known, customerId: string) =>
  (destinations.get(customerId) ?? []).filter(({ isNew }) => !isNew);
