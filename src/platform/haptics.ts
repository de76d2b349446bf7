import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** What can't make one stays still. */
const impact = (style: ImpactFeedbackStyle) => void impactAsync(style).catch(() => {});

/** A short, heavy knock in the hand. */
export const knock = () => impact(ImpactFeedbackStyle.Heavy);
/** One that is hardly felt. */
export const nudge = () => impact(ImpactFeedbackStyle.Light);
