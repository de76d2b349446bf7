import type { ImageSourcePropType } from 'react-native';
import Curbside from '../../images/pickup-types/Curbside.png';
import Gorvane from '../../images/pickup-types/Gorvane.png';
import inStorePickupNoColor from '../../images/pickup-types/inStorePickupNoColor.png';
import WalkUpWindow from '../../images/pickup-types/WalkUpWindow.png';
import { DeliveryMethods } from '../constants';

type PickupType = { picture: ImageSourcePropType; message: string };

const IN_STORE: PickupType = { picture: inStorePickupNoColor, message: 'Picking Up At:' };

const PICKUP_TYPES: Partial<Record<number, PickupType>> = {
  [DeliveryMethods.CURBSIDE]: { picture: Curbside, message: 'Curbside - Picking Up At:' },
  [DeliveryMethods.GORVANE]: { picture: Gorvane, message: 'Gorvane - Picking Up At:' },
  [DeliveryMethods.WALK_UP_WINDOW]: { picture: WalkUpWindow, message: 'Walk-up Window - Picking Up At:' },
};

const getPickupType = (method: number | null | undefined) =>
  PICKUP_TYPES[method ?? DeliveryMethods.UNDEFINED] ?? IN_STORE;

export const getDeliveryTypeImage = (method?: number | null): ImageSourcePropType => getPickupType(method).picture;
export const getPickupTypeStoreMessage = (method?: number | null): string => getPickupType(method).message;
