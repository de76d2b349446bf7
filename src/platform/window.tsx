import { useLayoutEffect, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { useNews } from './secondTap';

/**
 * A window above the app's own. It goes while the app covers the page that opened it, and comes back with that: by itself it
 * would stay above whatever covers the page.
 */
export function Window(props: ModalProps) {
  const [isCovered, setIsCovered] = useState(false);
  useNews(props.visible);
  useLayoutEffect(() => {
    setIsCovered(false);
    return () => setIsCovered(true);
  }, []);
  return !isCovered && <Modal {...props} />;
}
