import { useWindowDimensions } from 'react-native';
import type { SafeWindowProps } from './safeWindowTypes';

// Browsers keep pages clear of notches by themselves.
export { View as SafeArea } from 'react-native';
export const SafeWindow = ({ children }: SafeWindowProps) => children;
export const useSafeWidth = (): number => useWindowDimensions().width;
export const bottomInset = 0;
export const useFloor = (): number => useWindowDimensions().height;
