import { type ImageSourcePropType, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { isSamsungS24 } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, pillRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';
import { LocalImage } from '../pictures/LocalImage';
import { Picture, type PictureSource } from '../pictures/Picture';

type Props<Data> = {
  title: string;
  description: string;
  description2?: string | null;
  /** A promotion for this choice. */
  extraContent?: string | null;
  mainIconUrl?: ImageSourcePropType;
  /** Stands in place of the box around the icon. */
  iconStyle?: StyleProp<ViewStyle>;
  /** A small icon on the right. */
  optionalIconUrl?: PictureSource;
  selected?: boolean;
  /** A tile without the mark leads on at once; the others are a choice, and stand in a radio group. */
  hideCheckMarkIconOnSelection?: boolean;
  disabled?: boolean;
  /** What the choice stands for; every press hands it back. */
  data: Data;
  onPress: (data: Data) => void;
  onDisablePress?: (data: Data) => void;
  testID?: string;
};

/** One of the few choices that an order asks for. Which of them is chosen is the screen's affair. */
export function CustomCell<Data>(props: Props<Data>) {
  const { title, description, description2, extraContent, mainIconUrl, optionalIconUrl, data, testID } = props;
  const { selected = false, hideCheckMarkIconOnSelection = false, disabled = false } = props;
  const onUserSelection = () => (disabled ? props.onDisablePress?.(data) : props.onPress(data));
  const hasNote = description2 !== null && description2 !== undefined;
  const hasPromotion = extraContent !== null && extraContent !== undefined;

  return (
    <Pressable
      style={[styles.tile, selected && styles.selected, disabled && styles.disabled]}
      accessibilityRole={hideCheckMarkIconOnSelection ? 'button' : 'radio'}
      accessibilityState={hideCheckMarkIconOnSelection ? { selected, disabled } : { disabled }}
      aria-checked={hideCheckMarkIconOnSelection ? undefined : selected}
      aria-disabled={disabled}
      // A disabled tile hears no press. One that answers a press with its reason is only marked as off.
      disabled={disabled && !props.onDisablePress}
      onPress={onUserSelection}
      testID={testID}
    >
      <View style={props.iconStyle ?? styles.iconBox}>
        {mainIconUrl && <LocalImage source={mainIconUrl} style={styles.icon} aria-hidden />}
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
        {hasNote && <Text style={styles.note}>{description2}</Text>}
        {hasPromotion && (
          <Text style={[styles.promotion, isSamsungS24() && styles.inset]} numberOfLines={3}>
            {extraContent}
          </Text>
        )}
      </View>
      {optionalIconUrl && <Picture source={optionalIconUrl} size={16} tint={colors.gray} />}
      {selected && !hideCheckMarkIconOnSelection && (
        <View style={styles.badge} testID="selected_mark">
          <Icon name="check" size={16} color={colors.white} strokeWidth={3} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 92,
    marginHorizontal: sideMargin,
    padding: 14,
    borderWidth: 2,
    borderColor: colors.separator,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  selected: { borderColor: colors.red },
  disabled: { opacity: 0.6 },
  iconBox: { width: 50, height: 50, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  icon: { width: 50, height: 50 },
  texts: { flex: 1, gap: 2 },
  title: textStyles.heading,
  description: textStyles.small,
  note: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.heavyMetal },
  promotion: { ...textStyles.small, ...font(Weights.SemiBold), marginTop: 2, color: colors.brightRed },
  inset: { paddingRight: 8 },
  badge: {
    position: 'absolute',
    top: -13,
    right: -9,
    width: 26,
    height: 26,
    borderRadius: pillRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
});
