const CHOICE = '[role="checkbox"], [role="radio"], [role="switch"], [role="tab"]';

/** The framework lets the Space key press buttons alone. */
export const chooseWithSpaceKey = () =>
  document.addEventListener('keydown', event => {
    const { key, target, repeat } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(CHOICE)) return;
    // Else the page would scroll.
    event.preventDefault();
    if (!repeat) target.click();
  });
