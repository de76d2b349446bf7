/** What each key should press, and the framework doesn't let it. */
const PRESSED: Partial<Record<string, string>> = {
  ' ': '[role="checkbox"], [role="radio"], [role="switch"], [role="tab"]',
  // Texts, in a sentence or alone. Any other link hears the key by itself.
  Enter: 'span[role="link"], [role="link"][dir]',
};

export const pressWithKeys = () =>
  document.addEventListener('keydown', event => {
    const { key, target, repeat } = event;
    const pressed = PRESSED[key];
    if (!pressed || !(target instanceof HTMLElement) || !target.matches(pressed)) return;
    // Else the page would scroll.
    event.preventDefault();
    if (!repeat) target.click();
  });
