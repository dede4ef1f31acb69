import { StyleSheet } from 'react-native';
import { Fonts } from './fonts';

type Font = (typeof Fonts)[keyof typeof Fonts];

/** Titles stand close, running text gets air between its lines. */
const text = (fontSize: number, font: Font) => ({
  ...font,
  fontSize,
  lineHeight: Math.round(fontSize * (fontSize >= 20 ? 1.2 : 1.35)),
});

/** The app's text styles. A style that changes the size of one sets its `lineHeight` too. */
export const textCategories = StyleSheet.create({
  t0: text(22, Fonts.REGULAR),
  t1: text(26, Fonts.BOLD),
  t2: text(22, Fonts.BOLD),
  t3: text(32, Fonts.BOLD),
  t4: text(38, Fonts.BOLD),
  t5: text(26, Fonts.REGULAR),
  t6: text(30, Fonts.BOLD),
  t7: text(24, Fonts.BOLD),
  h3: text(30, Fonts.BOLD),
  h5: text(22, Fonts.BOLD),
  h6: text(18, Fonts.BOLD),
  s1: text(14, Fonts.BOLD),
  b1: text(16, Fonts.BOLD),
  b2: text(16, Fonts.REGULAR),
  b3: text(18, Fonts.REGULAR),
  b4: text(18, Fonts.BOLD),
  b5: text(16, Fonts.REGULAR),
  b6: text(16, Fonts.MEDIUM),
  b7: text(12, Fonts.BOLD),
  b8: text(18, Fonts.MEDIUM),
  b9: text(16, Fonts.MEDIUM),
  b10: text(18, Fonts.MEDIUM),
  b11: text(16, Fonts.BOLD),
  b12: text(14, Fonts.REGULAR),
  b13: text(14, Fonts.MEDIUM),
  b14: text(18, Fonts.BOLD),
  b15: text(12, Fonts.REGULAR),
  b16: text(20, Fonts.MEDIUM),
  b17: text(15, Fonts.REGULAR),
  p1: text(15, Fonts.REGULAR),
  u1: text(16, Fonts.REGULAR),
  u2: text(18, Fonts.REGULAR),
});

export type TextCategory = keyof typeof textCategories;
