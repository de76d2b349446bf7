import type { ViewProps } from 'react-native';

/** What each key should press, and the framework doesn't let it. */
const PRESSED: Partial<Record<string, string>> = {
  ' ': '[role="checkbox"], [role="radio"], [role="switch"], [role="tab"]',
  // Texts, in a sentence or alone. Any other link hears the key by itself.
  Enter: 'span[role="link"], [role="link"][dir]',
};

const leading: ViewProps & { dataSet: object } = { dataSet: { leadsOn: true } };

/** For a group of radio buttons whose choice opens the next page: arrows only move about in it. */
export const leadsOn: ViewProps = leading;

const STEPS: Partial<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };
const AMONG_OTHERS = ':is(button[role="option"], [role="radio"]):not([aria-disabled="true"])';
/** A long list has the focus itself at first. */
const HEARS_ARROWS = `${AMONG_OTHERS}, [role="listbox"]`;
const CHOSEN_AT_ONCE = '[role="radiogroup"]:not([data-leads-on]) [role="radio"]';

/** Arrows lead about in a list of options, and choose among radio buttons, as in any form. */
function moveBeside(one: HTMLElement, step: number) {
  const group = one.closest('[role="radiogroup"], [role="listbox"]');
  const all = [...(group?.querySelectorAll<HTMLElement>(AMONG_OTHERS) ?? [])];
  const next = all[(all.indexOf(one) + step + all.length) % all.length];
  next?.focus();
  if (next?.matches(CHOSEN_AT_ONCE)) next.click();
}

export const pressWithKeys = () =>
  document.addEventListener('keydown', event => {
    const { key, target, repeat } = event;
    if (!(target instanceof HTMLElement)) return;
    const step = target.matches(HEARS_ARROWS) && STEPS[key];
    const pressed = PRESSED[key];
    if (!step && !(pressed && target.matches(pressed))) return;
    // Else the page would scroll.
    event.preventDefault();
    if (step) moveBeside(target, step);
    else if (!repeat) target.click();
  });
