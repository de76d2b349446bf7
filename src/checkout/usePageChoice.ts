import { useState } from 'react';
import type { Navigation } from '#/router/types';

/** Lasts as long as its page is open, also while the app shows others because the network is gone for a moment. */
export function usePageChoice<Choice>(navigation: Navigation, name: string) {
  const [choice, setChoice] = useState(() => navigation.getParam<Choice | undefined>(name, undefined));
  const choose = (next?: Choice) => {
    setChoice(next);
    navigation.setParams({ [name]: next });
  };
  return [choice, choose] as const;
}
