import { StyleSheet } from 'react-native';

/**
 * Styles that only browsers know, such as animations; phones ignore them. They are registered, for a
 * browser takes keyframes from its style sheet alone.
 */
export const browserStyle = (style: Record<string, unknown>): object =>
  StyleSheet.create({ style }).style;
