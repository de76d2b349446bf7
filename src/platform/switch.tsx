import { Switch, type SwitchProps } from 'react-native';
import { phone } from './phone';

/** React Native puts an iPhone's switch at the top of its row. */
const place =
  phone.os === 'android'
    ? { marginLeft: -8, marginRight: -5 }
    : ({ alignSelf: 'center', marginRight: -5, transform: [{ scale: 0.8 }] } as const);

/** Android doesn't fade a switch with colours of its own. */
const faded = phone.os === 'android' && { opacity: 0.5 };

/** The phone's own switch, set close to what stands beside it. */
export const PhoneSwitch = ({ style, ...props }: SwitchProps) => (
  <Switch {...props} style={[place, props.disabled && faded, style]} />
);
