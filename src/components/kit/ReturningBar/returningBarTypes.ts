import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

export interface ReturningBarProps {
  bar: ReactNode;
  /** Of the bar. The list needs as much room at its end. */
  height: number;
  isAway: boolean;
  /** The list, which fills its place. */
  children: ReactNode;
}

export const returningBarStyles = StyleSheet.create({ column: { flex: 1 } });
