import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { DelayValue } from '../../foundation/constants';
import { pillRadius } from '../../foundation/scale';
import { dismissModalAction } from '../../state/actions/modal';
import { useAppDispatch } from '../../state/hooks';
import { useBlockedBack } from '../useBlockedBack';
import { useLoop, VectorAnimation } from '../VectorAnimation';
import { DIALOG_NAME_ID, DialogBody, DialogText } from './dialogParts';

const DOTS = [0, 1, 2];
const DOT_MS = 300;

/** Three dots that come one after the other, and go the same way. */
function Ellipsis() {
  const steps = DOTS.length * 2;
  const progress = useLoop(steps * DOT_MS);
  return (
    <View style={styles.dots} aria-hidden>
      {DOTS.map(dot => {
        const inputRange = [dot, dot + 1, steps - dot - 1, steps - dot].map(step => step / steps);
        const opacity = progress.interpolate({ inputRange, outputRange: [0, 1, 1, 0], extrapolate: 'clamp' });
        return <Animated.View key={dot} style={[styles.dot, { opacity }]} />;
      })}
    </View>
  );
}

/** Stays until the reward is in the bag or has failed to get there. Some failures say nothing, so it also goes by itself. */
export function RewardsLoadingModal({ content }: { content?: string }) {
  const dispatch = useAppDispatch();
  useBlockedBack();
  useEffect(() => {
    const timer = setTimeout(() => dispatch(dismissModalAction()), DelayValue.FORTY_SECONDS);
    return () => clearTimeout(timer);
  }, [dispatch]);
  return (
    <DialogBody style={styles.body}>
      <VectorAnimation name="loading" size={80} />
      <View style={styles.row}>
        <DialogText id={DIALOG_NAME_ID} style={styles.text}>
          {content}
        </DialogText>
        <Ellipsis />
      </View>
    </DialogBody>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingBottom: 28 },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  text: { marginTop: 0 },
  dots: { flexDirection: 'row', gap: 3, marginLeft: 4, marginBottom: 6 },
  dot: { width: 3, height: 3, borderRadius: pillRadius, backgroundColor: colors.charcoal },
});
