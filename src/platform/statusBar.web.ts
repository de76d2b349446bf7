import { tellFrame } from './phoneFrame.web';
import type { StatusBarLook } from './statusBar';

/** The phone's frame draws the bar, so it is told; without a frame there is none. */
export const setStatusBar = (look: StatusBarLook) => tellFrame('statusBar', look);
