import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { askForCamera } from './cameraPermission';
import type { PickedPicture, PicturePicker } from './picturePickerTypes';
import { openForeignWindow } from './windowTurns';

/** She cuts it in the app: on iPhones parts of a photo can't be reached in the system's own crop. */
const options: ImagePickerOptions = { mediaTypes: ['images'], quality: 1 };

/**
 * A picture behind which Android has ended the app is lost, and `getPendingResultAsync` doesn't bring it back:
 * it reaches the new start before there is anybody to take it.
 */
const pick = async (launch: () => Promise<ImagePickerResult>) => {
  try {
    const { assets } = await launch();
    return assets?.[0] ? toPicture(assets[0]) : null;
  } catch {
    return null;
  }
};

const toPicture = ({ uri, width, height }: PickedPicture): PickedPicture => ({
  uri,
  width,
  height,
});

export const openCameraPicker: PicturePicker['openCameraPicker'] = () =>
  pick(async () => {
    if (!(await askForCamera())) return { canceled: true, assets: null };
    return openForeignWindow(() => launchCameraAsync({ ...options, cameraType: CameraType.front }));
  });

export const openGalleryPicker: PicturePicker['openGalleryPicker'] = () =>
  pick(() => openForeignWindow(() => launchImageLibraryAsync(options)));

export const cutPicture: PicturePicker['cutPicture'] = async ({ uri }, { x, y, side }, pixels) => {
  try {
    const image = await ImageManipulator.manipulate(uri)
      .crop({ originX: x, originY: y, width: side, height: side })
      .resize({ width: pixels, height: pixels })
      .renderAsync();
    const cut = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9, base64: true });
    return cut.base64 ? `data:image/jpeg;base64,${cut.base64}` : null;
  } catch {
    return null;
  }
};
