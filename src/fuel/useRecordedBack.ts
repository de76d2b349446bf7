import { useEffect } from 'react';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { useStable } from '#/common/hooks/useStable';
import type { Navigation } from '#/router/types';

/** One way back for the header's button and the phone's own, which is recorded first. The header finds it as `goBack`. */
export function useRecordedBack(navigation: Navigation, record: () => void) {
  const goBack = useStable(() => {
    record();
    navigation.goBack();
  });
  const { setParams } = navigation;
  useEffect(() => setParams({ goBack }), [setParams, goBack]);
  useScreenBack(navigation, goBack);
  return goBack;
}
