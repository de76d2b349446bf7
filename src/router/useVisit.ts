import { useEffect, useEffectEvent, useRef } from 'react';
import type { Whereabouts } from './types';

type Visit = {
  begin?: () => void;
  /** The app has covered all pages meanwhile, because the network was gone. */
  resume?: () => void;
  end?: () => void;
};

/**
 * What happens when a page opens and when it closes, each once. An effect ends as well while the page is covered, and begins
 * anew: right for whatever only loads, wrong for whatever would undo what the customer has chosen.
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
