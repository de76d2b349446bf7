import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../common/Icon';
import { colors } from '../foundation/colors';
import { getFormattedPoints } from '../foundation/commonUtils';
import { font, Weights } from '../foundation/fonts';
import { Text } from '../foundation/Text';
import type { Navigation } from '../navigation/engine/types';
import { setAppDidLoadFlagAction } from '../state/actions/session';
import { useAppDispatch, useAppSelector } from '../state/hooks';
import { CustomerGreetingTile } from './CustomerGreetingTile';
import { useForcedUpgrade } from './useForcedUpgrade';

type Way = { icon: IconName; title: string; text: string; routeName: string };

const ways: readonly Way[] = [
  { icon: 'food', title: 'Order', text: 'Food and drinks, ready when you are', routeName: 'Order' },
  { icon: 'rewards', title: 'Rewards', text: 'See what your points can do', routeName: 'Rewards' },
  { icon: 'fuel', title: 'Fuel', text: 'Pay at the pump from your seat', routeName: 'Fuel' },
  { icon: 'scan', title: 'Scan', text: 'Your card for the register', routeName: 'Scan' },
];

const WayTile = ({ icon, title, text, onPress }: Way & { onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    accessibilityRole="button"
    onPress={onPress}
  >
    <View style={styles.icon}>
      <Icon name={icon} color={colors.red} />
    </View>
    <View style={styles.words}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
    <Icon name="next" size={20} color={colors.boulder} />
  </Pressable>
);

/** Home for a signed-in customer. */
export function SignedInHome({ navigation }: { navigation: Navigation }) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setAppDidLoadFlagAction());
  }, [dispatch]);
  const points = useAppSelector(state => state.rewards.availablePoints);
  useForcedUpgrade();

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <CustomerGreetingTile />
      <View style={styles.points}>
        <Text style={styles.count}>{getFormattedPoints(points ?? 0)}</Text>
        <Text style={styles.unit}>points</Text>
      </View>
      {ways.map(way => (
        <WayTile key={way.title} {...way} onPress={() => navigation.navigate({ routeName: way.routeName })} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20, gap: 12 },
  points: { alignItems: 'center', paddingVertical: 22, borderRadius: 16, marginBottom: 4, backgroundColor: colors.red },
  count: { ...font(Weights.Bold), fontSize: 46, lineHeight: 52, color: colors.white },
  unit: { ...font(Weights.Medium), fontSize: 16, lineHeight: 20, color: colors.white },
  tile: { flexDirection: 'row', alignItems: 'center', padding: 16, borderRadius: 16, backgroundColor: colors.white },
  pressed: { backgroundColor: colors.whiteRock },
  icon: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.faintPink,
  },
  words: { flex: 1, marginHorizontal: 14 },
  title: { ...font(Weights.SemiBold), fontSize: 18, lineHeight: 24, color: colors.heavyMetal },
  text: { ...font(), fontSize: 14, lineHeight: 19, color: colors.gray },
});
