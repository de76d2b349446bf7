/*
 * Offers the parts from which a receipt is put together: the scrolling slip, its head, rows,
 * rules, savings, points and a closing line. The caller places them as children of `Receipt`,
 * whose slip sets the distance between them. They keep no state and draw what they are given, and
 * the points reuse the common row for their sources.
 */
import { isValidElement, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getFormattedPoints } from '#/foundation/commonUtils';
import { RewardTransactionStatus } from '#/foundation/constants';
import { font, Styles, Weights } from '#/foundation/fonts';
import { flex1 } from '#/foundation/layout';
import { cardRadius, innerRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { SavingTile } from '../order/DiscountTiles';
import { Icon } from '../pictures/Icon';

/** A receipt: a long white slip that scrolls under the header. */
export const Receipt = ({ children }: { children: ReactNode }) => (
  // Nothing in a receipt takes the focus. It must take it itself to be scrolled by keyboard.
  <ScrollView style={flex1} contentContainerStyle={styles.page} tabIndex={0}>
    <View style={styles.slip}>{children}</View>
  </ScrollView>
);

type HeadProps = {
  /**
   * An empty number leaves out its whole line, so that "Transaction #" never stands alone.
   */
  number: string;
  dateTime: string;
  /** Where it was, such as "Ruvo #571" or "Delivered To". */
  place: string;
  address?: string;
  /**
   * The title "Paid in App" comes and goes with this text.
   */
  payment?: string;
};

export const ReceiptHead = ({ number, dateTime, place, address, payment }: HeadProps) => (
  <View style={styles.head}>
    {number ? <Text style={textStyles.heading}>{`Transaction # ${number}`}</Text> : null}
    <Text style={textStyles.small}>{dateTime}</Text>
    <Text style={styles.label}>{place}</Text>
    {address ? <Text style={textStyles.small}>{address}</Text> : null}
    {payment ? (
      <>
        <Text style={styles.label}>Paid in App</Text>
        <Text style={textStyles.small}>{payment}</Text>
      </>
    ) : null}
  </View>
);

type RowProps = {
  /**
   * An element is drawn as it is. Anything else is put into a `Text`, since React Native takes no
   * bare strings inside a `View`.
   */
  label: string;
  /** A text, or something drawn. */
  value?: ReactNode;
  isIndented?: boolean;
  isBold?: boolean;
};

export const ReceiptRow = ({ label, value, isIndented = false, isBold = false }: RowProps) => {
  // Bold wins over indented for the typeface, but a row with both is still moved in.
  const style = isBold ? textStyles.heading : isIndented ? textStyles.small : textStyles.body;
  // As one accessible element, the row has its label and value read out together.
  return (
    <View style={[styles.row, isIndented && styles.indented]} accessible>
      <Text style={[style, flex1]}>{label}</Text>
      {isValidElement(value) ? value : <Text style={style}>{value}</Text>}
    </View>
  );
};

export const ReceiptRule = () => <View style={styles.rule} />;

/** `text` names the sum that was saved. */
export const ReceiptSavings = ({ text }: { text: string }) => <SavingTile text={text} style={styles.savings} />;

type PointsInfo = {
  status?: string;
  pointsEarned?: number | null;
  /**
   * One source may appear several times, so the rows are keyed by their place and not by name.
   */
  pointsBreakdownInfo?: readonly { pointSourceName?: string; pointsEarned?: number }[] | null;
};

/** What the purchase brought in points, and where they come from. */
export function ReceiptPoints({ info }: { info?: PointsInfo | null }) {
  // Without points to tell of, the whole block is left out, title included. A missing status
  // doesn't count as that and draws the block.
  if (!info || info.status === RewardTransactionStatus.NOT_AVAILABLE) return null;
  const { status, pointsEarned, pointsBreakdownInfo } = info;
  // Tells zero from unknown: 0 gives a text with "pts", while null or undefined gives an empty
  // one. Fractions are rounded before formatting, so 12.6 counts as 13.
  const format = (points?: number | null) =>
    typeof points === 'number' ? `${getFormattedPoints(Math.round(points))} pts` : '';
  // While the points are pending the word stands in place of the total, even if a number has come.
  // The sources below still show theirs.
  const isPending = status === RewardTransactionStatus.PENDING;
  return (
    <View style={styles.points}>
      <View style={styles.row} accessible>
        <Icon name="rewards" size={STAR} color={colors.blueLagoon} />
        <Text style={[textStyles.heading, flex1]}>Total Rewards Points Earned</Text>
        <Text style={isPending ? styles.pending : textStyles.heading}>
          {isPending ? 'Pending' : format(pointsEarned)}
        </Text>
      </View>
      <View style={styles.sources}>
        {pointsBreakdownInfo?.map(({ pointSourceName = '', pointsEarned: part }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one source can bring points twice
          <ReceiptRow key={place} label={pointSourceName} value={format(part)} isIndented />
        ))}
      </View>
    </View>
  );
}

/** The friendly end of a receipt. */
export const ReceiptThanks = ({ text }: { text: string }) => <Text style={styles.thanks}>{text}</Text>;

/**
 * These three are used in `styles` while the module loads, so they must stay above it. The
 * components further up read them only when they are drawn.
 */
const STAR = 18;
const ROW_GAP = 12;
const INDENT = 16;

/**
 * The sources' margin is 18 + 12 - 16 = 14. With the 16 by which each row is indented, their text
 * starts at 30, just behind the star and its gap. Because all three constants go into it, changing
 * one keeps the two in line.
 */
const styles = StyleSheet.create({
  page: { padding: sideMargin },
  slip: { gap: 10, padding: 20, borderRadius: cardRadius, backgroundColor: colors.white },
  head: { gap: 2 },
  label: { ...textStyles.body, ...font(Weights.SemiBold), marginTop: 10 },
  row: { flexDirection: 'row', gap: ROW_GAP },
  indented: { paddingLeft: INDENT },
  rule: { height: 1, marginVertical: 4, backgroundColor: colors.separator },
  savings: { alignSelf: 'center', marginVertical: 6 },
  points: { gap: 8, marginVertical: 6, padding: 14, borderRadius: innerRadius, backgroundColor: colors.lightblueshed },
  // They start where the title above them does.
  sources: { gap: 8, marginLeft: STAR + ROW_GAP - INDENT },
  pending: { ...textStyles.body, ...font(Weights.SemiBold, Styles.Italic) },
  thanks: { ...textStyles.heading, marginTop: 8, textAlign: 'center' },
});
