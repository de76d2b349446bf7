import { MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { type ApiError, unknownError } from '#/foundation/errors';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';
import { openModalAction } from '#/state/actions/app/modal';
import type { DeliveryOptionHours, GatewayStore, StoreDeliveryOption } from './storeRecord';

export const GET_STORE_DETAIL = 'GET_STORE_DETAIL';
export const GET_STORE_DETAIL_SUCCESS = 'GET_STORE_DETAIL_SUCCESS';
export const GET_STORE_DETAIL_FAILURE = 'GET_STORE_DETAIL_FAILURE';
export const CLEAR_STORE_DETAIL = 'CLEAR_STORE_DETAIL';
export const GET_STORE_DELIVERY_DETAILS = 'GET_STORE_DELIVERY_DETAILS';
// The values of these two are not their names.
export const GET_STORE_DELIVERY_DETAILS_SUCCESS = 'GET_DELIVERY_DETAIL_SUCCESS';
export const GET_STORE_DELIVERY_DETAILS_FAILURE = 'GET_DELIVERY_DETAIL_FAILURE';

export type FuelPrice = Sent<{ fuelType: string; description: string; price: number | string; currency: string }>;

/** All that the gateway knows of a store. */
export type SentStoreDetail = GatewayStore &
  Sent<{
    objectID: string;
    locationID: string;
    openType: string;
    areaManager: string;
    regionalDirector: string;
    telephone: string;
    open24Hours: boolean;
    lastUpdated: string;
    hasMenu: boolean;
    inAppPaymentAvailable: boolean;
    fuelTypes: readonly (FuelPrice | null)[];
    isLastSelectedForCustomer: boolean;
  }>;

/** Kept as it was sent, but for the gaps in its lists. */
export type StoreDetailRecord = Omit<SentStoreDetail, 'fuelTypes' | 'deliveryOptions'> & {
  readonly fuelTypes?: readonly FuelPrice[];
  readonly deliveryOptions?: readonly StoreDeliveryOption[];
};

/** The answer may leave out the store's number, which the request had. Without number and address it is no store. */
export function parseStoreDetail(
  sent: SentStoreDetail,
  storeNumber?: string,
): Parsed<StoreDetailRecord, SentStoreDetail> {
  if (!sent.storeNumber && !sent.addresses) throw unknownError;
  return {
    ...sent,
    storeNumber: sent.storeNumber || storeNumber,
    fuelTypes: entriesOf(sent.fuelTypes),
    deliveryOptions: entriesOf(sent.deliveryOptions),
  };
}

export type DeliveryMethodsReply = Sent<{ deliveryOptions: readonly DeliveryOptionHours[] }>;

export const getStoreDetailAction = (storeNumber: string, isLoggedIn: boolean) =>
  ({ type: GET_STORE_DETAIL, storeNumber, isLoggedIn }) as const;
export const getStoreDetailSuccessAction = (storeDetail: StoreDetailRecord) =>
  ({ type: GET_STORE_DETAIL_SUCCESS, storeDetail }) as const;
export const getStoreDetailFailureAction = (error: ApiError) => ({ type: GET_STORE_DETAIL_FAILURE, error }) as const;
export const clearStoreDetailAction = () => ({ type: CLEAR_STORE_DETAIL }) as const;

export const getStoreDeliveryDetailsAction = (storeNumber: string) =>
  ({ type: GET_STORE_DELIVERY_DETAILS, storeNumber }) as const;
export const getStoreDeliveryDetailsSuccessAction = (response: DeliveryMethodsReply) =>
  ({ type: GET_STORE_DELIVERY_DETAILS_SUCCESS, response }) as const;
export const getStoreDeliveryDetailsFailureAction = (error: ApiError) =>
  ({ type: GET_STORE_DELIVERY_DETAILS_FAILURE, error }) as const;

type FavoriteModalProps = {
  title: string;
  content: string;
  /** After the confirming button. */
  onClose?: () => void;
  /** After any other way out. */
  onDismiss?: () => void;
  isFavoriteIcon?: boolean;
  displayMode?: MODAL_DISPLAY_MODE;
};

/** Asks about a favourite, be it a store or an item. */
export const loadingModalOpenAction = ({
  title,
  content,
  onDismiss,
  onClose,
  isFavoriteIcon = true,
  displayMode = MODAL_DISPLAY_MODE.HORIZONTAL,
}: FavoriteModalProps) =>
  openModalAction('FAVORITE_MODAL', { title, content, isFavoriteIcon, onDismiss, onClose, displayMode });
