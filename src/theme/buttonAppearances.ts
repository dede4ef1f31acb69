import { StyleSheet } from 'react-native';
import { appTheme, type StateColors } from './appTheme';
import { Colors } from './colors';
import { Fonts } from './fonts';

type ButtonState = 'resting' | 'hover' | 'focused' | 'active' | 'disabled';

const { primary, secondary } = appTheme;

const look = (fill: string, text: string, border = fill) =>
  StyleSheet.create({
    box: { backgroundColor: fill, borderColor: border },
    text: { color: text },
  });

type Look = ReturnType<typeof look>;

const disabled = look(primary.disabled, Colors.GRAY_800);
const focused = look(secondary.focus, Colors.WHITE, Colors.BRAND_BLUE_300);

const solid = (colors: StateColors): Record<ButtonState, Look> => ({
  resting: look(colors.default, Colors.WHITE),
  hover: look(colors.hover, Colors.WHITE),
  focused,
  active: look(colors.active, Colors.WHITE),
  disabled,
});

const outlined: Record<ButtonState, Look> = {
  resting: look(Colors.WHITE, primary.default, primary.default),
  hover: look(primary.hover, Colors.WHITE),
  focused,
  active: look(Colors.GRAY_200, primary.default, primary.active),
  disabled,
};

const textOnly = (color: string): Record<ButtonState, Look> => {
  const resting = look(Colors.TRANSPARENT, color);
  return {
    resting,
    hover: resting,
    focused: resting,
    active: resting,
    disabled: look(Colors.TRANSPARENT, appTheme.textDisabled),
  };
};

const strong = { font: Fonts.BOLD, textMargin: 10 };
const light = { font: Fonts.MEDIUM, textMargin: 0 };

/** How each kind of button looks in each of its states. */
export const buttonAppearances = {
  /** The screen's one clear action. */
  filled: { ...strong, textMargin: 6, states: solid(primary) },
  'filled-second': { ...strong, states: solid(secondary) },
  'filled-inv': { ...strong, states: outlined },
  outline: { ...strong, states: outlined },
  /** Turns solid under the finger. */
  'filled-inv-2': {
    ...strong,
    states: {
      ...outlined,
      hover: outlined.resting,
      focused: outlined.resting,
      active: look(primary.active, Colors.WHITE),
    },
  },
  link: { ...light, states: textOnly(Colors.BRAND_BLUE_500) },
  ghost: { ...light, states: textOnly(Colors.BLACK) },
};

export type ButtonAppearance = keyof typeof buttonAppearances;
