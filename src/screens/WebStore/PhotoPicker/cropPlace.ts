import type { PicturePiece } from '@/platform/picturePickerTypes';

/** How much a picture is enlarged, and how far its centre lies from the frame's. */
export interface CropPlace {
  scale: number;
  x: number;
  y: number;
}

interface Size {
  width: number;
  height: number;
}

export const CENTRED: CropPlace = { scale: 1, x: 0, y: 0 };
const MAX_SCALE = 4;

/** At scale 1 the picture's shorter side fills the frame. */
export const sizeIn = (frame: number, { width, height }: Size, scale: number): Size => {
  const ratio = (frame * scale) / Math.min(width, height);
  return { width: width * ratio, height: height * ratio };
};

const within = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value));

/** The nearest place that leaves no part of the frame empty. */
export const keepFilled = (place: CropPlace, picture: Size, frame: number): CropPlace => {
  const scale = Math.min(MAX_SCALE, Math.max(1, place.scale));
  const { width, height } = sizeIn(frame, picture, scale);
  return {
    scale,
    x: within(place.x, (width - frame) / 2),
    y: within(place.y, (height - frame) / 2),
  };
};

/** What of the picture lies in the frame. */
export const pieceIn = (place: CropPlace, picture: Size, frame: number): PicturePiece => {
  const { width, height } = sizeIn(frame, picture, place.scale);
  const pixels = picture.width / width;
  const side = Math.round(frame * pixels);
  const start = (whole: number, moved: number, most: number) =>
    Math.max(0, Math.min(most - side, Math.round(((whole - frame) / 2 - moved) * pixels)));
  return {
    x: start(width, place.x, picture.width),
    y: start(height, place.y, picture.height),
    side,
  };
};
