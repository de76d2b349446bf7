import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { OfflineBanner } from './OfflineBanner';

const DEFAULT_MESSAGE = "Hey there! We're undergoing maintenance.\nWe appreciate your\n  patience and understanding.";

type Props = { message?: string | null; backgroundColor?: string; style?: StyleProp<ViewStyle> };

/** The chain works on its systems: there is nothing to do but to wait. */
export const ApplicationMaintenanceOfflineHeader = ({ message, ...look }: Props) => (
  <OfflineBanner
    {...look}
    text={message ?? DEFAULT_MESSAGE}
    icon={<Icon name="settings" color={colors.white} size={36} />}
  />
);
