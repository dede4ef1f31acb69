export interface DevicePosition {
  coords: { latitude: number; longitude: number };
}

export interface LocationOptions {
  enableHighAccuracy?: boolean;
  /** Milliseconds until the attempt counts as failed. */
  timeout?: number;
  /** How old a known position may be, in milliseconds. */
  maximumAge?: number;
  /** Android: offers to turn location on when it is off. */
  showLocationDialog?: boolean;
  /** Android: goes on when the user declined that offer. */
  forceRequestLocation?: boolean;
}

export interface DeviceLocation {
  /** Finds one position and calls one of the two, once. */
  getCurrentLocation(
    onSuccess: (position: DevicePosition) => void,
    onError: (error: unknown) => void,
    options?: LocationOptions,
  ): void;
}

export const withTimeLimit = <Result>(
  attempt: Promise<Result>,
  timeout?: number,
): Promise<Result> => {
  if (!timeout) return attempt;
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('No position in time')), timeout);
  });
  return Promise.race([attempt, limit]).finally(() => clearTimeout(timer));
};
