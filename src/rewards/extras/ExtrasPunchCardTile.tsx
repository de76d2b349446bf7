/*
 * Draws a punch card extra in one of two forms that share the same card face. A locked card lies
 * under a veil and offers only an Activate button; any other card is pressable as a whole, unless
 * it is complete, and has a status strip at its foot. The tile changes no state itself: it hands
 * the extra to onPress or onActivate.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { useLeadingEdge } from '#/common/hooks/debounce';
import { ExtraStrip, ExtraTilePicture, extraTileWidth, FuelStrip } from '#/common/offers/ExtraTile';
import { PunchTracker } from '#/common/offers/PunchTracker';
import { GradientView } from '#/common/pictures/GradientView';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { DelayValue, RewardExtraDisclaimerType } from '#/foundation/constants';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { isInStoreExtrasReward } from '#/state/reducers/rewards/offerRules';
import { isLocked } from '../punchCard';
import { CardConfetti } from './CardConfetti';

const GROUND = [colors.everydayTeal, colors.everydayTeal2];
/** Leaves the card to be seen, and the button to be found. */
const VEIL = ['rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.55)'];
/**
 * Start and end are fractions of the view's size, so the gradient runs from the left edge to the
 * right at any width.
 */
const toTheRight = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

/**
 * Completion is checked first, so a finished in-store card shows the message about the reward and
 * not "ON REWARDS CARD". A card that is neither gets no strip.
 */
function Strip({ punchCardComplete, redemptionChannels }: RewardExtra) {
  if (punchCardComplete) {
    return <ExtraStrip text="DONE! REWARD ARRIVES WITHIN 24 HRS" icon="gift" color={colors.everydayMintTeal} />;
  }
  return isInStoreExtrasReward(redemptionChannels) ? (
    <ExtraStrip text="ON REWARDS CARD" icon="done" color={colors.everydayMintTeal} />
  ) : null;
}

type Props = {
  extra: RewardExtra;
  onPress: (extra: RewardExtra) => void;
  onActivate: (extra: RewardExtra) => void;
  style?: StyleProp<ViewStyle>;
};

/** A card that fills with what the customer buys. Some count only once they are activated. */
export function ExtrasPunchCardTile({ extra, onPress, onActivate, style }: Props) {
  const { endDate, totalPunchesCount, currentPunchesCount, punchCardComplete } = extra;
  // Falls back to the header when the display name is missing or empty.
  const title = extra.extrasDisplayName || extra.header;
  // The first tap goes through at once and further ones are held off for a while, so a double tap
  // doesn't activate twice. The hold belongs to this tile, which lets another card be activated
  // straight after.
  const activate = useLeadingEdge(() => onActivate(extra), DelayValue.ONE_SECOND_AND_HALF);
  const isFuel = extra.disclaimerType === RewardExtraDisclaimerType.FUEL;
  // Shared by both forms below. A locked card gets extra padding at the bottom, because the
  // Activate button is positioned absolutely and would otherwise lie over the texts.
  const card = (
    <>
      <GradientView colors={GROUND} {...toTheRight} style={[styles.ground, isLocked(extra) && styles.aboveButton]}>
        {punchCardComplete && <CardConfetti />}
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {endDate && (
            <Text style={styles.end}>{`Complete by ${getBonusOfferUpdatedDateWithFormat(endDate, 'M/D/YY')}`}</Text>
          )}
          <PunchTracker totalPunches={totalPunchesCount} completedPunches={currentPunchesCount} itemSpacing={gap / 2} />
        </View>
        <ExtraTilePicture imageUrl={extra.imageUrl} />
      </GradientView>
      {isFuel && <FuelStrip />}
    </>
  );

  // The order of the children matters: the veil covers the card, and the lock and the button come
  // after it so that they stay on top. The tile is a plain View here, so the button is the only
  // thing to press.
  if (isLocked(extra)) {
    return (
      <View style={[styles.tile, style]}>
        {card}
        <GradientView colors={VEIL} {...toTheRight} style={StyleSheet.absoluteFill} />
        <View style={styles.lock}>
          <Icon name="lock" size={22} color={colors.white} />
        </View>
        <PanelButton
          style={[styles.activate, isFuel && styles.aboveStrip]}
          contentStyle={styles.activateText}
          color={colors.white}
          pressedColor={colors.whiteTwo}
          accessibilityLabel={`Activate ${title}`}
          onPress={activate}
          testID="activate_punch_card_bttn"
        >
          Activate
        </PanelButton>
      </View>
    );
  }
  // Taps are passed on unfiltered; holding back repeated ones is left to the onPress handler. A
  // complete card is disabled and doesn't open.
  return (
    <Pressable
      style={({ pressed }) => [styles.tile, style, pressed && styles.pressed]}
      accessibilityRole="button"
      disabled={punchCardComplete}
      onPress={() => onPress(extra)}
      testID="punch_card"
    >
      {card}
      <Strip {...extra} />
    </Pressable>
  );
}

/**
 * These offsets depend on each other. The button normally sits 12 from the bottom, and 34 when a
 * fuel strip lies there, which lifts it by 22.
 */
const styles = StyleSheet.create({
  tile: { width: extraTileWidth, borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.everydayTeal },
  pressed: { opacity: 0.85 },
  ground: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  aboveButton: { paddingBottom: 56 },
  texts: { width: '60%', gap: 8, paddingLeft: 16, paddingVertical: 12 },
  title: { ...textStyles.heading, ...font(Weights.Bold), color: colors.white },
  end: { ...textStyles.caption, ...font(Weights.Medium), color: colors.white },
  lock: { position: 'absolute', top: 12, right: 12 },
  activate: { position: 'absolute', left: 16, right: 16, bottom: 12 },
  aboveStrip: { bottom: 34 },
  activateText: { color: colors.red },
});
