import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openModalAction } from '#/state/actions/app/modal';
import { useAppDispatch } from '#/state/hooks';
import { SheetCurve } from '../actionSheet/SheetCurve';
import { IconButton } from '../buttons/IconButton';
import { WordLink } from '../buttons/WordLink';
import { DialogTitle, SHEET_NAME_ID } from '../modal/dialogParts';
import type { PictureSource } from '../pictures/Picture';
import { Celebration } from './Celebration';
import { GrowingView } from './GrowingView';

type ControlProps = { source: PictureSource; name: string; onPress: () => void; testID: string };

/** Stands in an upper corner of the sheet. */
export const SheetControl = ({ source, name, onPress, testID }: ControlProps) => (
  <IconButton
    source={source}
    color={colors.heavyMetal}
    pressedColor={colors.gray}
    accessibilityLabel={name}
    onPress={onPress}
    style={styles.control}
    testID={testID}
  />
);

type Props = {
  /** Tells at a glance what kind of offer it is, and whether the customer can have it. */
  ground: string;
  picture: ReactNode;
  /** Above the title: what it costs, or that it is a present. */
  tag?: ReactNode;
  title?: string | null;
  description?: string | null;
  /** 0 shows all of it. */
  descriptionLines?: number;
  /** Until when it is good, and where. */
  notes?: readonly (string | false | null | undefined)[];
  /** How far the customer is on the way to it. */
  tracker?: ReactNode;
  disclaimer?: string | null;
  onClose: () => void;
  /** Left of the way out. */
  control?: ReactNode;
  /** While a register can take the offer. */
  isCelebrating?: boolean;
  /** The ways to use it. They stay in sight, whatever there is to read. */
  children: ReactNode;
};

/** One offer, and what can be done with it. */
export function OfferSheet(props: Props) {
  const { ground, picture, tag, title, description, notes = [], tracker, disclaimer, onClose, control } = props;
  const { descriptionLines = 4, isCelebrating = false, children } = props;
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const showAll = () =>
    dispatch(
      openModalAction(
        'OFFER_DISCLAIMER_MODAL',
        { disclaimer: disclaimer ?? '' },
        { hasDismissButton: false, hasBlurredBackground: true },
      ),
    );
  return (
    <View style={styles.sheet}>
      <SheetCurve color={ground} height={36} />
      <View style={[styles.body, { backgroundColor: ground, paddingBottom: bottom }]}>
        {isCelebrating && <Celebration />}
        <View style={styles.top}>
          {tag}
          <View style={styles.controls}>
            {control}
            <SheetControl source="close" name="Close" onPress={onClose} testID="bonus_offer_dismiss_bttn" />
          </View>
        </View>
        <ScrollView style={styles.card} contentContainerStyle={styles.content} alwaysBounceVertical={false}>
          {picture}
          <DialogTitle id={SHEET_NAME_ID}>{title}</DialogTitle>
          {description ? (
            <Text style={styles.description} numberOfLines={descriptionLines}>
              {description}
            </Text>
          ) : null}
          {notes.map(note =>
            note ? (
              <Text key={note} style={styles.note}>
                {note}
              </Text>
            ) : null,
          )}
          {tracker}
          {disclaimer ? (
            <>
              <Text style={styles.disclaimer} numberOfLines={2}>
                {disclaimer}
              </Text>
              <WordLink style={styles.more} onPress={showAll} testID="see_more_bttn">
                SEE MORE
              </WordLink>
            </>
          ) : null}
        </ScrollView>
        <GrowingView>{children}</GrowingView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  body: { flexShrink: 1 },
  card: {
    flexGrow: 0,
    flexShrink: 1,
    marginHorizontal: sideMargin,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  content: { alignItems: 'center', gap: 6, padding: 16 },
  description: { ...textStyles.body, textAlign: 'center' },
  note: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.heavyMetal, textAlign: 'center' },
  disclaimer: { ...textStyles.small, marginTop: gap, textAlign: 'center' },
  // As large as a finger needs, in the room that the card has at its edge.
  more: { marginBottom: -16 },
  top: { height: touchSize, marginBottom: 8, alignItems: 'center', justifyContent: 'center' },
  controls: { position: 'absolute', right: 8, flexDirection: 'row' },
  control: { width: touchSize, height: touchSize },
});
