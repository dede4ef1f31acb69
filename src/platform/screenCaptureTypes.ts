/**
 * Takes a picture of what is on the screen. Answers where the JPEG is, for `saveToCameraRoll` and
 * `shareFile`; null when there is none. The quality goes from 0 to 1.
 */
export type CaptureScreen = (quality: number) => Promise<string | null>;
