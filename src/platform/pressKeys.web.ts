import type { ViewProps } from 'react-native';

/** What each key should press, and the framework doesn't let it. */
const PRESSED: Partial<Record<string, string>> = {
  ' ': '[role="checkbox"], [role="radio"], [role="switch"], [role="tab"]',
  // Texts, in a sentence or alone. Any other link hears the key by itself.
  Enter: 'span[role="link"], [role="link"][dir]',
};

const leading: ViewProps & { dataSet: object } = { dataSet: { leadsOn: true } };
const LEADS_ON = '[data-leads-on]';

/** For a group of radio buttons whose choice opens the next page: arrows only move about in it. */
export const leadsOn: ViewProps = leading;

const STEPS: Partial<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** Among radio buttons arrows choose the next one, as in any form. */
function chooseBeside(radio: HTMLElement, step: number) {
  const group = radio.closest('[role="radiogroup"]');
  const radios = [...(group?.querySelectorAll<HTMLElement>('[role="radio"]:not([aria-disabled="true"])') ?? [])];
  const next = radios[(radios.indexOf(radio) + step + radios.length) % radios.length];
  next?.focus();
  if (!group?.matches(LEADS_ON)) next?.click();
}

export const pressWithKeys = () =>
  document.addEventListener('keydown', event => {
    const { key, target, repeat } = event;
    const step = STEPS[key];
    if (step && target instanceof HTMLElement && target.matches('[role="radio"]')) {
      event.preventDefault();
      chooseBeside(target, step);
      return;
    }
    const pressed = PRESSED[key];
    if (!pressed || !(target instanceof HTMLElement) || !target.matches(pressed)) return;
    // Else the page would scroll.
    event.preventDefault();
    if (!repeat) target.click();
  });
