import type { ReactNode } from 'react';

// Browsers keep pages clear of notches by themselves.
export { View as SafeArea } from 'react-native';
export const SafeWindow = ({ children }: { children: ReactNode }) => children;
export const bottomInset = 0;
