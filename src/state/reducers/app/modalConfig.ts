import type { ModalConfig } from '#/state/actions/app/modal';

const defaults = { hasBlurredBackground: true, hasDismissButton: false, closeWithBackButton: true };

/** How a dialog or sheet is shown: what its opener asks for, over what is usual. */
export const withDefaults = (config?: ModalConfig): ModalConfig => ({ ...defaults, ...config });
