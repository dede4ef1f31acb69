// Browsers keep pages clear of notches by themselves.
export { View as SafeArea } from 'react-native';
export const bottomInset = 0;
