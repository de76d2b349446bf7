import { useEffect } from 'react';
import { trackScreenView } from '../../state/analytics/analytics';
import { segmentIdentify } from '../../state/analytics/customerData';
import { HOME_SCREEN } from '../../state/analytics/vocabulary';
import { useAppSelector } from '../../state/hooks';

/** Tells analytics that Home is there, and whose it is as soon as that is known. */
export function useHomeAnalytics() {
  const customerId = useAppSelector(state => state.session.credentials?.customerId);
  const altCustomerId = useAppSelector(state => state.customer.altCustomerId);

  useEffect(() => trackScreenView({ app_screen_view: HOME_SCREEN }), []);
  useEffect(() => {
    if (customerId && altCustomerId) segmentIdentify(customerId, altCustomerId).catch(() => {});
  }, [customerId, altCustomerId]);
}
