import { DeliveryMethods } from '../constants';
import type { PickupPicture } from '../pictures';

type PickupType = { picture: PickupPicture; message: string };

const IN_STORE: PickupType = { picture: 'inStorePickupNoColor', message: 'Picking Up At:' };

const PICKUP_TYPES: Partial<Record<number, PickupType>> = {
  [DeliveryMethods.CURBSIDE]: { picture: 'Curbside', message: 'Curbside - Picking Up At:' },
  [DeliveryMethods.GORVANE]: { picture: 'Gorvane', message: 'Gorvane - Picking Up At:' },
  [DeliveryMethods.WALK_UP_WINDOW]: { picture: 'WalkUpWindow', message: 'Walk-up Window - Picking Up At:' },
};

const getPickupType = (method: number | null | undefined) => PICKUP_TYPES[method ?? -1] ?? IN_STORE;

export const getDeliveryTypeImage = (method?: number | null): PickupPicture => getPickupType(method).picture;
export const getPickupTypeStoreMessage = (method?: number | null): string => getPickupType(method).message;
