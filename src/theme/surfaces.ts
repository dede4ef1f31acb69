import type { ViewStyle } from 'react-native';
import { Colors } from './colors';

/** The corners of everything that holds something. Buttons and fields are tighter. */
export const SURFACE_RADIUS = 8;

/** A card: what belongs together, lifted a little from its ground. */
export const card: ViewStyle = {
  borderWidth: 1,
  borderRadius: SURFACE_RADIUS,
  borderColor: Colors.GRAY_300,
  backgroundColor: Colors.WHITE,
  boxShadow: '0 2px 6px rgba(52, 47, 50, 0.08)',
};

/** A quiet ground for what explains or sums up. */
export const panel: ViewStyle = {
  padding: 16,
  borderRadius: SURFACE_RADIUS,
  backgroundColor: Colors.GRAY_200,
};

/** The frame around one of several choices. */
export const choiceBox: ViewStyle = {
  padding: 12,
  borderWidth: 2,
  borderRadius: 5,
  borderColor: Colors.GRAY_500,
};

export const chosenBox: ViewStyle = { borderColor: Colors.BRAND_PINK_500 };

/** On a tablet no line, field or button gets too long. */
export const COLUMN_WIDTH = 600;
export const column: ViewStyle = { width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' };
