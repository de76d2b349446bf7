import { tellFrame } from './phoneFrame.web';

/** The switches of the phone that a browser plays stand beside its frame. */
export async function openSettings() {
  tellFrame('openSettings');
}
