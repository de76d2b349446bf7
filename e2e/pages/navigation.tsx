import { AppRegistry } from 'react-native';
import { notes, SampleApp } from '../../src/navigation/sampleApp.testing';

const nextFrame = () => new Promise(requestAnimationFrame);

/** By role and text, in the screen that is in use. */
const find = (role: string, text?: string) =>
  [...document.querySelectorAll<HTMLElement>(`[role=${role}]`)].find(
    element => element.textContent === text && !element.closest('[inert]'),
  );

export type Film = { told: string[]; edges: number[] };

/**
 * Taps links of whatever screen is in use, one a frame, and notes what the screens were told by then. After that it follows
 * the left edge of the screen that was in use at first, frame by frame until it is gone.
 */
async function film(screenName: string, ...taps: string[]): Promise<Film> {
  const screen = find('heading', screenName);
  notes.told = [];
  for (const tap of taps) {
    find('link', tap)?.click();
    await nextFrame();
  }
  const told = [...notes.told];
  const edges: number[] = [];
  for (; screen?.isConnected; await nextFrame()) edges.push(screen.getBoundingClientRect().left);
  return { told, edges };
}

AppRegistry.registerComponent('Sample', () => SampleApp);
AppRegistry.runApplication('Sample', { rootTag: document.getElementById('root') });
Object.assign(window, { film, notes });
