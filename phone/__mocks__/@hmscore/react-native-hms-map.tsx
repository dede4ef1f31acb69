import { View } from 'react-native';

export default View;
export const HMSMarker = View;
export const MapTypes = {};
