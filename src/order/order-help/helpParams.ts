import type { DateInput } from '#/foundation/dates';
import type { Navigation } from '#/router/types';
import type { OrderHelpRequestType, OrderId, RefundReason } from '#/state/actions/bag/orderRecord';

/** What the steps of order help tell each other. */
export type HelpParams = {
  orderId?: OrderId;
  orderDate?: DateInput;
  transactionIdToDisplay?: string | null;
  /** The kind of help that was chosen. */
  selectedCategory?: OrderHelpRequestType | RefundReason;
  /** The reasons to choose from, for the kinds of help that have some. */
  refundRequestTypes?: readonly RefundReason[];
  requestTypeTitle?: string | null;
  /** What it is about, as text. */
  refundRequestedMenuItem?: string;
};

export const getHelpParams = ({ state }: Pick<Navigation, 'state'>): HelpParams => state.params ?? {};
