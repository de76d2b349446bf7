import { KEEP_TEST_IDS } from '../config';
import { isIosDevice } from './phoneModel';

/** Test ids stay out of production views. */
export const getTestID = (id?: string | null): string | undefined => (KEEP_TEST_IDS && id ? id : undefined);

export const testIdAndAccessLabel = (id: string) => ({ testID: id, accessibilityLabel: id });

/** Shows a view to screen readers, or hides it with all that it holds. */
export const getAccessibilityProps = (isVisible: boolean) => ({
  ...(isIosDevice
    ? { accessibilityElementsHidden: !isVisible }
    : { importantForAccessibility: isVisible ? ('yes' as const) : ('no-hide-descendants' as const) }),
  // A browser knows only this one.
  'aria-hidden': !isVisible,
});
