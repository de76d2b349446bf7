/*
 * Gives the phone's switch its track and thumb colours by platform; a caller's props are spread
 * after them and win, except `testID`, which goes through `getTestID` first.
 */
import type { SwitchProps } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { phone } from '#/platform/phone';
import { PhoneSwitch } from '#/platform/switch';

const isAndroid = phone.os === 'android';

/** The phone's own switch in the app's colours. */
export const RuvoSwitch = ({ testID, ...props }: SwitchProps) => (
  <PhoneSwitch
    trackColor={{ true: colors.green, false: isAndroid ? colors.separator : 'rgba(0, 0, 0, .03)' }}
    ios_backgroundColor={colors.separator}
    thumbColor={isAndroid ? colors.white : undefined}
    {...props}
    testID={getTestID(testID)}
  />
);
