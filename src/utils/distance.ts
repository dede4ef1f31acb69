const EARTH_RADIUS_METRES = 6_371_000;

export interface Position {
  latitude: number;
  longitude: number;
}

/** As the crow flies, to the metre. */
export const getKilometres = (from: Position, to: Position): number => {
  const halfOf = (start: number, end: number) => Math.sin(toRadians(end - start) / 2) ** 2;
  const chord =
    halfOf(from.latitude, to.latitude) +
    halfOf(from.longitude, to.longitude) *
      Math.cos(toRadians(from.latitude)) *
      Math.cos(toRadians(to.latitude));
  return Math.round(2 * EARTH_RADIUS_METRES * Math.asin(Math.sqrt(chord))) / 1000;
};

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
