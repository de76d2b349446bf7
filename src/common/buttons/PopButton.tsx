/*
 * Fades a back arrow in and out as `isVisible` changes, and leaves it mounted so that nothing
 * beside it shifts. The connected version gets its way back from `goBackInStack`; the bare one
 * takes `goBack` as a prop.
 */
import { useEffect, useRef } from 'react';
import { Animated } from 'react-native';
import { connect } from 'react-redux';
import { hasNativeDriver } from '#/platform/animation';
import { HeaderControl } from '../headers/HeaderControl';
import { Icon } from '../pictures/Icon';
import { goBackInStack } from './BackButton';

type Props = { goBack: () => void; isVisible: boolean; extendBackButtonPress?: () => void; testID?: string };

const FADE_MS = 300;

/** A back arrow that keeps its place in the header and shows only where there is a step to go back. */
export function UnconnectedPopButton({ goBack, isVisible, extendBackButtonPress, testID }: Props) {
  // Starts where it belongs, so the first drawing shows no fade.
  const opacity = useRef(new Animated.Value(isVisible ? 1 : 0)).current;
  useEffect(() => {
    const toValue = isVisible ? 1 : 0;
    Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: hasNativeDriver }).start();
  }, [isVisible, opacity]);

  // The caller's own step runs first, before the screen is left.
  const press = () => {
    extendBackButtonPress?.();
    goBack();
  };

  // Something transparent could still be pressed and read out, so both are switched off as soon as
  // `isVisible` turns false, ahead of the fade's end.
  return (
    <Animated.View style={{ opacity }} aria-hidden={!isVisible}>
      <HeaderControl name="Back" onPress={press} disabled={!isVisible} testID={testID}>
        <Icon name="back" />
      </HeaderControl>
    </Animated.View>
  );
}

export const PopButton = connect(null, goBackInStack)(UnconnectedPopButton);
