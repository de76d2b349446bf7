import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon, type IconName } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';

type Props = { name: IconName; focused: boolean; children?: ReactNode };

/** A tab's picture; what is handed in lies over its upper left corner. */
export const TabIcon = ({ name, focused, children }: Props) => (
  <View>
    <Icon name={name} size={26} color={focused ? colors.red : colors.boulder} strokeWidth={focused ? 2.25 : 1.75} />
    {children}
  </View>
);
