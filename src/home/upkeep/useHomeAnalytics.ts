/*
 * Sends the signed-in customer's identity to analytics and leaves a trail for crash reports, each
 * in an effect that runs again just when its own values change.
 */
import { useEffect } from 'react';
import { getUserIp } from '#/foundation/commonUtils';
import {
  APPLICATION_ACTION,
  captureSentryBreadcrumb,
  DEVICE_IPADDRESS_IS_NULL_OR_UNDEFINED,
} from '#/foundation/crashReport';
import { segmentIdentify } from '#/state/analytics/customerData';
import { useAppSelector } from '#/state/hooks';

/** Tells analytics whose Home it is as soon as that is known, and crash reports that the customer saw it. */
export function useHomeAnalytics() {
  const customerId = useAppSelector(state => state.session.credentials?.customerId);
  const altCustomerId = useAppSelector(state => state.customer.altCustomerId);

  const hasError = useAppSelector(state => state.home.hasError);

  useEffect(() => {
    if (!getUserIp()) captureSentryBreadcrumb('device ip address info', DEVICE_IPADDRESS_IS_NULL_OR_UNDEFINED);
  }, []);

  useEffect(() => {
    // A failed load leaves two breadcrumbs, the failure first. When the error clears, the second
    // one is left again.
    if (hasError) captureSentryBreadcrumb('homeScreen-load', APPLICATION_ACTION);
    captureSentryBreadcrumb('Home screen: Logged in', APPLICATION_ACTION);
  }, [hasError]);

  useEffect(() => {
    // The two ids come from different parts of the state and may arrive apart, so this waits for
    // both.
    if (customerId && altCustomerId) segmentIdentify(customerId, altCustomerId).catch(() => {});
  }, [customerId, altCustomerId]);
}
