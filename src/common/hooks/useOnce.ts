import { useEffect, useEffectEvent, useRef } from 'react';

/** Does something as its page opens. An effect would do it again whenever the page was covered because the network was gone. */
export function useOnce(deed: () => void) {
  const onOpen = useEffectEvent(deed);
  const isDone = useRef(false);
  useEffect(() => {
    if (isDone.current) return;
    isDone.current = true;
    onOpen();
  }, []);
}
