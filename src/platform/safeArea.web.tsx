import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

// Browsers keep pages clear of notches by themselves.
export { View as SafeArea } from 'react-native';
export const SafeWindow = ({ children }: { children: ReactNode }) => children;
export const useSafeWidth = (): number => useWindowDimensions().width;
export const bottomInset = 0;
export const useFloor = (): number => useWindowDimensions().height;
