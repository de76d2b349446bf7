import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** As long as phones wait for the second half of a double tap. */
const DOUBLE_TAP_MS = 300;

/**
 * Lies for a moment over what has just come, or is just going: the second half of a double tap was meant for what stood
 * there before. Without it, whoever taps "Next" twice places the order.
 */
export function TapShield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isUp ? <View style={StyleSheet.absoluteFill} /> : null;
}
