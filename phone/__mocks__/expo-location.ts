const here = { coords: { latitude: 19.4, longitude: -99.18 } };

export enum Accuracy {
  Balanced = 3,
  High = 4,
}
export const getCurrentPositionAsync = async () => here;
export const getLastKnownPositionAsync = async () => here;
export const getForegroundPermissionsAsync = async () => ({ granted: true });
export const requestForegroundPermissionsAsync = getForegroundPermissionsAsync;
