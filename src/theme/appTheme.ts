import { Colors } from './colors';

export interface StateColors {
  default: string;
  hover: string;
  active: string;
  focus: string;
  disabled: string;
}

/** What the controls' colours mean; everything else takes its colour from the palette by name. */
export const appTheme = {
  primary: {
    default: Colors.BRAND_PINK_500,
    hover: Colors.BRAND_PINK_600,
    active: Colors.BRAND_PINK_700,
    focus: Colors.BRAND_PINK_700,
    disabled: Colors.GRAY_300,
  },
  secondary: {
    default: Colors.BRAND_BLUE_500,
    hover: Colors.BRAND_BLUE_400,
    active: Colors.BRAND_BLUE_600,
    focus: Colors.BRAND_BLUE_600,
    disabled: Colors.GRAY_300,
  },
  text: Colors.TEXT_BLACK_500,
  textDisabled: Colors.GRAY_700,
  placeholder: Colors.GRAY_800,
  border: Colors.GRAY_300,
  borderFocus: Colors.TEXT_BLACK_500,
  borderDanger: Colors.BRAND_RED_600,
} satisfies Record<string, StateColors | string>;
