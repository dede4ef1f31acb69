import { createElement } from 'react';
import { StyleSheet } from 'react-native';
import type { SvgProps } from 'react-native-svg';

// A browser draws these by itself; the library would only make the first page heavier.
export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const G = 'g';
export const Path = 'path';
export const Text = 'text';

/** Keeps its size in a crowded row, as on phones. */
export const Svg = ({ testID, style, ...canvas }: SvgProps) =>
  createElement('svg', {
    // What an icon means, the control around it says.
    'aria-hidden': true,
    ...canvas,
    'data-testid': testID,
    style: { flexShrink: 0, ...StyleSheet.flatten(style) },
  });
