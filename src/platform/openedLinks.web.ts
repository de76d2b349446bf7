import type { LinkListener } from './openedLinks';
import { onFrameMessage } from './phoneFrame.web';
import { takeFromAddress } from './startAddress.web';

/** Nothing leads into a browser's app by itself: the phone drawn around it does, or its own address. */
export function onOpenedLink(listener: LinkListener) {
  const first = takeFromAddress('link');
  if (first) listener(first);
  return onFrameMessage('openLink', ({ url }) => {
    if (typeof url === 'string') listener(url);
  });
}

export function hearLinks() {}
