import { View } from 'react-native';
import { BackButton } from '../../common/BackButton';
import { ToolbarTitle } from '../../common/ToolbarTitle';
import type { DateInput } from '../../foundation/dates';
import { getMonthDayFromDate } from '../../foundation/formatters';
import { gap, textStyles } from '../../foundation/scale';
import { Text } from '../../foundation/Text';
import type { ScreenOptions } from '../../router/types';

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
  /** In place of the month and day. */
  when?: string;
};

/** What it is about, and which order. */
export const HelpHeading = ({ title, number, date, when = getMonthDayFromDate(date || null) ?? '' }: Props) => (
  <View style={{ gap: gap / 2 }}>
    <Text style={textStyles.title} accessibilityRole="header">
      {title}
    </Text>
    <Text style={textStyles.small}>{`Order #${number ?? ''}  |  ${when}`}</Text>
  </View>
);
