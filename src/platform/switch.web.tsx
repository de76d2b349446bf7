import { Switch, type SwitchProps } from 'react-native';

const thumb = { activeThumbColor: '#ffffff' };

export const PhoneSwitch = ({ style, ...props }: SwitchProps) => (
  <Switch {...props} {...thumb} style={[{ marginLeft: 8 }, style]} />
);
