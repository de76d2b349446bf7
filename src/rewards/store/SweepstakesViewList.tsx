import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { NoOffersBox } from '#/common/offers/NoOffersBox';
import { getSweepstakesHeaderAndSubheaderStyles, shouldShowSweepstakesZeroState } from '#/common/offers/tileRules';
import { GradientView } from '#/common/pictures/GradientView';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { font, Weights } from '#/foundation/fonts';
import { getImageFileName } from '#/foundation/homeOrderHelpers';
import { getDeviceWidth } from '#/foundation/layout';
import { cardRadius, gap, pillRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { CachedImage } from '#/platform/image';
import { isWebAddress } from '#/platform/outsideLinks';
import type { RewardsGame } from '#/state/actions/rewards/games';
import { trackSweepsTileComponentTap } from '#/state/analytics/sweepstakes';

const GROUND = [colors.Biscay, colors.Tropaz];
const day = (time?: string | null) => (time ? getBonusOfferUpdatedDateWithFormat(time, 'M/DD/YY') : '');

function describeTime({ startDate, endDate }: RewardsGame) {
  const end = day(endDate) && `– ${day(endDate)}`;
  return startDate || endDate ? ['Enter', day(startDate), end].filter(Boolean).join(' ') : '';
}

type TileProps = { game: RewardsGame; availablePoints: number; onPress: (game: RewardsGame) => void };

function GameTile({ game, availablePoints, onPress }: TileProps) {
  const { header, subheader, imageUrl, gamePointsRequired, gameEntryCount } = game;
  const size = getSweepstakesHeaderAndSubheaderStyles(subheader);
  const canEnter = availablePoints >= gamePointsRequired;
  const hasPage = isWebAddress(game.gameUrl);
  const press = () => {
    trackSweepsTileComponentTap({ image_name: getImageFileName(imageUrl), image_url: imageUrl ?? undefined });
    onPress(game);
  };
  return (
    <Pressable
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      accessibilityRole="button"
      accessibilityState={{ disabled: !hasPage }}
      disabled={!hasPage}
      onPress={press}
      testID="sweepstakes_game_bttn"
    >
      <GradientView colors={GROUND} style={styles.ground}>
        <View style={styles.picture}>
          {imageUrl ? (
            <CachedImage uri={imageUrl} resizeMode="cover" style={styles.image} />
          ) : (
            <Icon name="ticket" size={64} color={colors.white} strokeWidth={1.25} />
          )}
        </View>
        <View style={styles.texts}>
          <Text style={[styles.header, { fontSize: size.headerFontSize }]}>{header}</Text>
          <Text
            style={[styles.subheader, { fontSize: size.subheaderFontSize, lineHeight: size.subheaderFontSize + 1 }]}
          >
            {subheader}
          </Text>
          <Text style={styles.dates} numberOfLines={1}>
            {describeTime(game)}
          </Text>
          {gameEntryCount > 0 && (
            <View style={styles.entries}>
              <Icon name="check" size={12} />
              <Text
                style={styles.entriesText}
              >{`${gameEntryCount} ${gameEntryCount === 1 ? 'ENTRY' : 'ENTRIES'}`}</Text>
            </View>
          )}
        </View>
      </GradientView>
      <View style={[styles.price, !canEnter && styles.tooDear]}>
        <Text style={[styles.points, !canEnter && styles.grayPoints]}>{gamePointsRequired}</Text>
        <Text style={[styles.unit, !canEnter && styles.grayPoints]}>PTS</Text>
      </View>
    </Pressable>
  );
}

type Props = {
  rewardsGames: readonly RewardsGame[];
  /** Why there are none: nobody knows as long as they are still asked for, or can't be. */
  noGames?: string;
  onRetry?: () => void;
  availablePoints: number;
  onSweepstakesPress: (game: RewardsGame) => void;
};

/** The games that points open. One that is too dear can still be looked at. */
export const SweepstakesViewList = ({ rewardsGames, noGames, onRetry, availablePoints, onSweepstakesPress }: Props) => (
  <View style={styles.list}>
    <View style={styles.heading}>
      <Text style={textStyles.heading} accessibilityRole="header">
        Sweepstakes
      </Text>
      <Text style={styles.age}>Must be 18 to enter*</Text>
      {(rewardsGames.length > 0 || !noGames) && <Text style={styles.count}>{`(${rewardsGames.length} ITEMS)`}</Text>}
    </View>
    {shouldShowSweepstakesZeroState(rewardsGames) ? (
      <NoOffersBox text={noGames ?? 'No Sweeps at this time. Check back soon!'} onRetry={onRetry} />
    ) : (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {rewardsGames.map((game, index) => (
          <GameTile
            key={game.campaignId ?? `game ${index}`}
            game={game}
            availablePoints={availablePoints}
            onPress={onSweepstakesPress}
          />
        ))}
      </ScrollView>
    )}
  </View>
);

const styles = StyleSheet.create({
  list: { paddingTop: 16 },
  heading: { height: 36, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: sideMargin },
  age: { ...textStyles.small, flexShrink: 1 },
  count: {
    ...textStyles.caption,
    ...font(Weights.Bold),
    flexShrink: 0,
    marginLeft: 'auto',
    color: colors.charcoal,
  },
  row: { gap, paddingTop: 10, paddingHorizontal: sideMargin },
  tile: { width: Math.min(310, getDeviceWidth() - 2 * sideMargin), height: 176 },
  pressed: { opacity: 0.8 },
  ground: { flex: 1, flexDirection: 'row', borderRadius: cardRadius, overflow: 'hidden' },
  picture: { width: 112, alignItems: 'center', justifyContent: 'center' },
  image: { width: 112, height: 176 },
  texts: { flex: 1, justifyContent: 'center', gap: 4, paddingLeft: 12, paddingRight: 12, paddingTop: 8 },
  header: { ...textStyles.small, ...font(Weights.Bold), lineHeight: 17, marginRight: 40, color: colors.white },
  subheader: { ...font(Weights.Bold), letterSpacing: -0.5, color: colors.white },
  dates: { ...textStyles.caption, ...font(Weights.Medium), color: colors.lightGray },
  entries: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: pillRadius,
    backgroundColor: colors.everydayYellow,
  },
  entriesText: { ...textStyles.caption, ...font(Weights.Bold), color: colors.black },
  // A ribbon that hangs over the edge.
  price: {
    position: 'absolute',
    top: -8,
    right: 12,
    minWidth: 40,
    alignItems: 'center',
    paddingTop: 6,
    paddingBottom: 8,
    paddingHorizontal: 6,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: colors.everydayYellow,
  },
  tooDear: { backgroundColor: colors.boulder },
  points: { ...textStyles.small, ...font(Weights.Bold), lineHeight: 16, color: colors.black },
  unit: { ...textStyles.caption, lineHeight: 12, color: colors.black },
  grayPoints: { color: colors.white },
});
