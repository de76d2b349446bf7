import type { ImageSourcePropType } from 'react-native';
import Curbside from '../../images/pickup-types/Curbside.png';
import Gorvane from '../../images/pickup-types/Gorvane.png';
import inStorePickupNoColor from '../../images/pickup-types/inStorePickupNoColor.png';
import WalkUpWindow from '../../images/pickup-types/WalkUpWindow.png';
import { DeliveryMethods } from '../constants';
import { getWayNames } from '../wayNames';

const PICTURES: Partial<Record<number, ImageSourcePropType>> = {
  [DeliveryMethods.CURBSIDE]: Curbside,
  [DeliveryMethods.GORVANE]: Gorvane,
  [DeliveryMethods.WALK_UP_WINDOW]: WalkUpWindow,
};

const getPicture = (method?: number | null) => PICTURES[method ?? DeliveryMethods.UNDEFINED];

export const getDeliveryTypeImage = (method?: number | null): ImageSourcePropType =>
  getPicture(method) ?? inStorePickupNoColor;

/** The counter needs no name. */
export const getPickupTypeStoreMessage = (method?: number | null): string =>
  getPicture(method) ? `${getWayNames(method).short} - Picking Up At:` : 'Picking Up At:';
