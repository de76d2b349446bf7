import { View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { nameOrder } from '#/common/order/orderRow';
import { getStoreClock } from '#/foundation/commonUtils';
import type { DateInput } from '#/foundation/dates';
import { formatPickupDate, getMonthDayFromDate } from '#/foundation/formatters';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions } from '#/router/types';
import { useAppSelector } from '#/state/hooks';

/** The header of all its steps. */
export const orderHelpHeader = {
  headerLeft: <BackButton />,
  headerTitle: <ToolbarTitle>Order Help</ToolbarTitle>,
} satisfies ScreenOptions;

type Props = {
  title?: string | null;
  /** What the customer is told at the counter. */
  number: unknown;
  date: DateInput;
  /** Of that day, ready to be read. */
  time?: string;
};

/** What it is about, and which order. */
export function HelpHeading({ title, number, date, time }: Props) {
  const clock = useAppSelector(state => getStoreClock(state.currentOrder.currentOrder.store?.timeZone));
  const day = time ? formatPickupDate(date, clock) : getMonthDayFromDate(date, clock);
  return (
    <View style={{ gap: gap / 2 }}>
      <Text style={textStyles.title} accessibilityRole="header">
        {title}
      </Text>
      <Text style={textStyles.small}>{`${nameOrder(number)}  |  ${date ? `${day}${time ?? ''}` : ''}`}</Text>
    </View>
  );
}
