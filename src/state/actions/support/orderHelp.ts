/*
 * Turns the gateway's order help into options that each know which screen comes next.
 * `parseOrderHelp` goes through the request types, `parseRequestType` adds a route to each and to
 * its refund reasons, and `routeOf` decides for types without reasons. The exported types are
 * derived from the parser's result and change with it.
 */
import {
  DELIVERY_SUPPORT_METHOD,
  DOOR_DASH_SUPPORT_NAVIGATION,
  I_HAD_AN_ISSUE_WITH_MY_DRIVER,
  MY_ORDER_ARRIVED_LATE,
  MY_ORDER_WAS_NOT_DELIVERED,
  ORDER_HELP_NAVIGATION,
  ORDER_HELP_PRODUCT_LIST_NAVIGATION,
  ORDER_HELP_REFUND_REQUEST_TYPES_NAVIGATION,
  ORDER_HELP_STEP2_NAVIGATION,
} from '#/foundation/constants';
import { entriesOf, type Sent } from '#/foundation/sent';
import type { RouteName } from '#/router/routeNames';

type HelpType = {
  requestTypeId: string | number;
  requestTypeTitle: string;
  requestTypeDescription: string;
  requestReasonTitle: string;
};

type SentRefundRequestType = Sent<HelpType>;
export type SentHelpRequestType = Sent<HelpType & { refundRequestTypes: readonly (SentRefundRequestType | null)[] }>;

export type SentOrderHelp = Sent<{
  helpStatus: string;
  refundAmount: number;
  allowedHelpRequestType: readonly (SentHelpRequestType | null)[];
}>;

/** Where order help goes on once the type is chosen. */
const leadTo = (routeName: RouteName, key: string = routeName) => ({ action: routeName, key });

/**
 * Compared with lower-cased titles, so the constants must be lower case. `undefined` is in the
 * type so that `includes` accepts a missing title.
 */
const DELIVERY_TITLES: readonly (string | undefined)[] = [
  MY_ORDER_WAS_NOT_DELIVERED,
  MY_ORDER_ARRIVED_LATE,
  I_HAD_AN_ISSUE_WITH_MY_DRIVER,
];

function routeOf({ requestTypeTitle }: SentHelpRequestType, supportMethod: string | null | undefined) {
  // Both conditions must hold. A missing title matches nothing and goes to the second step.
  const isForPartner =
    supportMethod === DELIVERY_SUPPORT_METHOD && DELIVERY_TITLES.includes(requestTypeTitle?.toLowerCase());
  return leadTo(isForPartner ? DOOR_DASH_SUPPORT_NAVIGATION : ORDER_HELP_STEP2_NAVIGATION);
}

function parseRequestType(sent: SentHelpRequestType, supportMethod: string | null | undefined) {
  const refundRequestTypes = entriesOf(sent.refundRequestTypes).map(reason => ({
    ...reason,
    ...leadTo(ORDER_HELP_PRODUCT_LIST_NAVIGATION),
  }));
  // Refund reasons take precedence: a delivery title counts only when the list is empty. Here
  // `key` differs from `action`; elsewhere it is the same name.
  const route =
    refundRequestTypes.length > 0
      ? leadTo(ORDER_HELP_NAVIGATION, ORDER_HELP_REFUND_REQUEST_TYPES_NAVIGATION)
      : routeOf(sent, supportMethod);
  // The order matters: the list without gaps replaces the sent one, and the route wins over sent
  // fields called `action` or `key`.
  return { ...sent, refundRequestTypes, ...route };
}

export const parseOrderHelp = (sent: SentOrderHelp, deliverySupportMethod?: string | null) => ({
  ...sent,
  allowedHelpRequestType: entriesOf(sent.allowedHelpRequestType).map(type =>
    parseRequestType(type, deliverySupportMethod),
  ),
});

export type OrderHelpOptions = Readonly<ReturnType<typeof parseOrderHelp>>;
export type OrderHelpRequestType = OrderHelpOptions['allowedHelpRequestType'][number];
/** Why somebody wants their money back. */
export type RefundReason = OrderHelpRequestType['refundRequestTypes'][number];
