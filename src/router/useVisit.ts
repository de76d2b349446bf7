import { useEffect, useEffectEvent, useRef } from 'react';
import type { Whereabouts } from './types';

type Visit = {
  begin?: () => void;
  /** The app has covered all pages meanwhile, because the network was gone. */
  resume?: () => void;
  end?: () => void;
};

/**
 * Runs something once when a page opens, and once when it closes. An effect also ends while the app covers the page, and begins
 * anew afterwards: right for what only loads, wrong for what would undo a choice of the customer's.
 */
export function useVisit({ isOpen }: Whereabouts, { begin, resume, end }: Visit) {
  const onBegin = useEffectEvent(() => begin?.());
  const onResume = useEffectEvent(() => resume?.());
  const onEnd = useEffectEvent(() => end?.());
  const hasBegun = useRef(false);
  useEffect(() => {
    if (hasBegun.current) onResume();
    else onBegin();
    hasBegun.current = true;
    return () => {
      if (isOpen()) return;
      hasBegun.current = false;
      onEnd();
    };
  }, [isOpen]);
}
