import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  getPendingResultAsync,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { askForCamera } from './cameraPermission';
import type { PickedPicture, PicturePicker } from './picturePickerTypes';

const options: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: true,
  aspect: [1, 1],
  quality: 1,
};

const pick = async (launch: () => ReturnType<typeof getPendingResultAsync>) => {
  try {
    const result = await launch();
    const [picture] = (result && 'assets' in result && result.assets) || [];
    return picture ? toPicture(picture) : null;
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
    return launchCameraAsync({ ...options, cameraType: CameraType.front });
  });

export const openGalleryPicker: PicturePicker['openGalleryPicker'] = () =>
  pick(() => launchImageLibraryAsync(options));

export const takeLostPicture: PicturePicker['takeLostPicture'] = () => pick(getPendingResultAsync);

export const hasOwnCrop: PicturePicker['hasOwnCrop'] = true;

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
