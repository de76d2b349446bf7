import type { BuildSettings } from './buildSettings';

/** The server that serves the page writes them into it, so that one build serves any host. */
function readFromPage(): BuildSettings {
  const written = globalThis.document?.getElementById('ruvo-settings')?.textContent;
  return written ? JSON.parse(written) : {};
}

export const buildSettings = readFromPage();
