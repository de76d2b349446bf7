import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { getDeviceWidth } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Tooltip } from '../faces/Tooltip';
import { Icon } from '../pictures/Icon';
import { Squiggle } from '../pictures/Squiggle';
import { ToolTipInfoView } from './ToolTipInfoView';

export const itemsText = (count: number) => `(${count} ${count === 1 ? 'ITEM' : 'ITEMS'})`;

export const toolTipMemberInfo =
  'Deals and challenges that reward you with discounts, points, or bonus offers - some just for you, others for all members.';

type Props = {
  title: string;
  /** What the section is about, in words or as the bubble shows it. */
  info: string | ((close: () => void) => ReactNode);
  /** None while nobody knows. */
  count?: number;
  /** The customer can't have these yet. */
  isLocked?: boolean;
};

/** On the smallest phones the words need the whole line. */
const hasRoomForOrnament = getDeviceWidth() >= 360;

/** Names a section of offers, says what they are to whoever asks, and counts them. */
export const OffersHeading = ({ title, info, count, isLocked = false }: Props) => (
  <View style={styles.heading}>
    {isLocked && (
      <View style={styles.lock}>
        <Icon name="lock" size={16} color={colors.gray} />
      </View>
    )}
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    <Tooltip
      name={title}
      renderContent={close => (typeof info === 'string' ? <ToolTipInfoView info={info} /> : info(close))}
    />
    {hasRoomForOrnament && <Squiggle color={colors.red} />}
    {count !== undefined && <Text style={styles.count}>{itemsText(count)}</Text>}
  </View>
);

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', marginBottom: gap, paddingHorizontal: sideMargin },
  lock: { marginRight: 6 },
  title: { ...textStyles.heading, flexShrink: 1 },
  count: { ...textStyles.caption, ...font(Weights.Bold), flexShrink: 0, marginLeft: 'auto', color: colors.charcoal },
});
