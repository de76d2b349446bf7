import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A short, heavy knock in the hand. What can't make one stays still. */
export const knock = () => void impactAsync(ImpactFeedbackStyle.Heavy).catch(() => {});
