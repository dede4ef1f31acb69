export interface PickedPicture {
  uri: string;
  /** In pixels. */
  width: number;
  height: number;
}

/** A square piece of a picture, in its pixels. */
export interface PicturePiece {
  x: number;
  y: number;
  side: number;
}

/** Answers nothing when she changes her mind, or when there is no picture to be had. */
type OpenPicker = () => Promise<PickedPicture | null>;

export interface PicturePicker {
  openCameraPicker: OpenPicker;
  openGalleryPicker: OpenPicker;
  /** The piece with this many pixels a side, as a data URI; nothing if the picture can't be read. */
  cutPicture: (
    picture: PickedPicture,
    piece: PicturePiece,
    pixels: number,
  ) => Promise<string | null>;
}
