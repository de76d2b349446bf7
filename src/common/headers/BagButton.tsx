import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { colors } from '#/foundation/colors';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { hasNativeDriver } from '#/platform/animation';
import { navigateAction, to } from '#/router/actions';
import type { RootState } from '#/state/storeRef';
import { useButtonPress } from '../hooks/debounce';
import { Icon } from '../pictures/Icon';
import { HeaderControl } from './HeaderControl';
import { PoppingBadge } from './PoppingBadge';

const RIPPLE_MS = 470;

/** Runs once from 0 to 1 each time the bag's count changes while there is something in it. */
function useRipple(count: number) {
  const progress = useRef(new Animated.Value(1)).current;
  const before = useRef(count);
  useEffect(() => {
    const hadItems = before.current > 0;
    const isChanged = before.current !== count;
    before.current = count;
    if (!isChanged || !hadItems || count <= 0) return;
    progress.setValue(0);
    const ripple = Animated.timing(progress, {
      toValue: 1,
      duration: RIPPLE_MS,
      easing: Easing.out(Easing.quad),
      useNativeDriver: hasNativeDriver,
    });
    ripple.start();
    return ripple.stop;
  }, [count, progress]);
  return progress;
}

const mapState = ({ home }: Pick<RootState, 'home'>) => ({ itemCount: home.itemsInCart });

const mapDispatch = { goToBag: () => navigateAction(to('OrderBag')) };

type Props = {
  itemCount?: number | null;
  goToBag: () => void;
  /** Takes the place of opening the bag. */
  onPress?: () => void;
};

export function UnconnectedBagButton({ itemCount, goToBag, onPress }: Props) {
  const count = itemCount ?? 0;
  // A badge on its way out still tells what it told.
  const [shownCount, setShownCount] = useState(count);
  if (count && count !== shownCount) setShownCount(count);
  const ripple = useRipple(count);
  const press = useButtonPress(onPress ?? goToBag);

  const opacity = ripple.interpolate({ inputRange: [0, 1], outputRange: [0.7, 0] });
  const scale = ripple.interpolate({ inputRange: [0, 1], outputRange: [0.6, 2] });
  return (
    <HeaderControl
      name={count ? `Bag, ${count} ${count === 1 ? 'item' : 'items'}` : 'Bag'}
      onPress={press}
      testID="bag_btn"
    >
      <View>
        <Icon name="bag" />
        <PoppingBadge isVisible={count !== 0} style={styles.badge}>
          <Animated.View style={[StyleSheet.absoluteFill, styles.ripple, { opacity, transform: [{ scale }] }]} />
          <View style={styles.ground}>
            <Text style={styles.count}>{shownCount}</Text>
          </View>
        </PoppingBadge>
      </View>
    </HeaderControl>
  );
}

export const BagButton = connect(mapState, mapDispatch)(UnconnectedBagButton);

const BADGE = 18;

const styles = StyleSheet.create({
  badge: { position: 'absolute', left: 13, top: 11 },
  ripple: { borderRadius: pillRadius, backgroundColor: colors.yellowMedium },
  ground: {
    minWidth: BADGE,
    height: BADGE,
    paddingHorizontal: 4,
    borderRadius: pillRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
  count: { ...textStyles.caption, color: colors.white },
});
