import type { TextStyle } from 'react-native';
import { colors } from './colors';
import { font, Styles, Weights } from './fonts';

/** What keeps the whole app's measures alike. A number of its own needs a reason in its screen. */

/** From the edge of the screen to whatever stands on it. */
export const sideMargin = 20;
/** Between two things that belong together, and between cards. */
export const gap = 12;

export const cardRadius = 16;
/** For what lies in a card: pictures, fields, notes, tags. */
export const innerRadius = 6;
/** Rounds the ends of buttons and badges, whatever their height. */
export const pillRadius = 100;

/** What a finger needs. */
export const touchSize = 44;

const style = (
  fontSize: number,
  lineHeight: number,
  weight: Weights,
  color: string = colors.heavyMetal,
  slant: Styles = Styles.Regular,
) => ({ ...font(weight, slant), fontSize, lineHeight, color }) satisfies TextStyle;

export const textStyles = {
  /** One number or greeting that the page is about. */
  display: style(40, 46, Weights.Bold),
  /** Names a page, a dialog, a face. */
  title: style(22, 28, Weights.SemiBold),
  /** Names a card or a section; labels of buttons. */
  heading: style(17, 23, Weights.SemiBold),
  body: style(16, 22, Weights.Regular, colors.charcoal),
  /** What is read second. */
  small: style(14, 19, Weights.Regular, colors.gray),
  /** A remark on what stands beside it. */
  note: style(14, 19, Weights.Regular, colors.gray, Styles.Italic),
  /** Tags, badges and other short labels. */
  caption: style(12, 16, Weights.SemiBold, colors.gray),
} as const;
