import { useWindowDimensions } from 'react-native';

/** On the smallest phones, what stands side by side needs smaller letters or another place. */
export const useIsNarrow = () => useWindowDimensions().width < 360;
