/*
 * Renders each string as a `BulletInfoItem`, in the order given. Without `textItems` only the
 * empty outer view is left.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { BulletInfoItem } from './BulletInfoItem';

type Props = {
  textItems?: readonly string[];
  listStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the whole row of a point; the dot alone takes `bulletDotStyle`.
   */
  bulletStyle?: StyleProp<ViewStyle>;
  bulletDotStyle?: StyleProp<TextStyle>;
  bulletTextStyle?: StyleProp<TextStyle>;
};

export const BulletPointList = ({ textItems = [], listStyle, bulletStyle, bulletDotStyle, bulletTextStyle }: Props) => (
  <View style={listStyle}>
    {textItems.map((text, index) => (
      <BulletInfoItem
        // biome-ignore lint/suspicious/noArrayIndexKey: two points may say the same
        key={index}
        viewStyle={bulletStyle}
        bulletStyle={bulletDotStyle}
        textStyle={bulletTextStyle}
      >
        {text}
      </BulletInfoItem>
    ))}
  </View>
);
