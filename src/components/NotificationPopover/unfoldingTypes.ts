import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface UnfoldingProps {
  isOpen: boolean;
  /** When it is open. */
  height: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

export type TurningProps = Pick<UnfoldingProps, 'isOpen' | 'children'>;

/** Milliseconds: the cross follows the banner, and a press shows before the banner goes. */
export const DELAYS = { turning: 100, closing: 200 };
