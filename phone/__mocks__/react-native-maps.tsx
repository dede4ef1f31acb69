import { View } from 'react-native';

export default View;
export const Marker = View;
