import { useEffect } from 'react';
import { segmentIdentify } from '../../state/analytics/customerData';
import { useAppSelector } from '../../state/hooks';

/** Tells analytics whose Home it is as soon as that is known. */
export function useHomeAnalytics() {
  const customerId = useAppSelector(state => state.session.credentials?.customerId);
  const altCustomerId = useAppSelector(state => state.customer.altCustomerId);

  useEffect(() => {
    if (customerId && altCustomerId) segmentIdentify(customerId, altCustomerId).catch(() => {});
  }, [customerId, altCustomerId]);
}
