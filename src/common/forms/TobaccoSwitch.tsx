import type { ComponentProps } from 'react';
import { SwitchRow } from './SwitchRow';

export const TobaccoSwitch = (props: Omit<ComponentProps<typeof SwitchRow>, 'title'>) => (
  <SwitchRow title="Receive Tobacco Bonus Offers in the App" testID="tobacco_bttn" {...props} />
);
