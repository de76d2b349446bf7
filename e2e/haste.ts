import type { Page } from 'playwright-core';

/**
 * Runs in the page before anything else. A walk taps whatever has just come, as nobody can who has to look first. So, for all
 * the app knows, it has tapped somewhere else before each tap; only who is in haste, or clicks twice, hasn't.
 */
export function lookBeforeTaps() {
  const look = ({ detail }: MouseEvent) => {
    const page = document.documentElement;
    if (detail > 1 || page.hasAttribute('data-haste')) return;
    page.dispatchEvent(new MouseEvent('click', { detail, clientX: -999, clientY: -999 }));
  };
  window.addEventListener('mousedown', look, true);
}

export const setHaste = (page: Page, isHasty: boolean) =>
  page.evaluate(isOn => document.documentElement.toggleAttribute('data-haste', isOn), isHasty);
