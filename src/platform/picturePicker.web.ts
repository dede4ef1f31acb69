import type { PicturePicker } from './picturePickerTypes';

/** On phones, `camera` opens it at once; elsewhere the browser asks for a file. */
const askForFile = (camera?: 'user') =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (camera) input.capture = camera;
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });

const load = async (uri: string) => {
  const picture = new Image();
  picture.src = uri;
  await picture.decode();
  return picture;
};

const pick = async (file?: File) => {
  if (!file) return null;
  const uri = URL.createObjectURL(file);
  try {
    const { naturalWidth: width, naturalHeight: height } = await load(uri);
    return { uri, width, height };
  } catch {
    URL.revokeObjectURL(uri);
    return null;
  }
};

export const openCameraPicker: PicturePicker['openCameraPicker'] = async () =>
  pick(await askForFile('user'));

export const openGalleryPicker: PicturePicker['openGalleryPicker'] = async () =>
  pick(await askForFile());

export const cutPicture: PicturePicker['cutPicture'] = async ({ uri }, { x, y, side }, pixels) => {
  try {
    const picture = await load(uri);
    const canvas = document.createElement('canvas');
    canvas.width = pixels;
    canvas.height = pixels;
    const pen = canvas.getContext('2d');
    if (!pen) return null;
    // JPEG knows no transparency: what is see-through would come out black.
    pen.fillStyle = 'white';
    pen.fillRect(0, 0, pixels, pixels);
    pen.imageSmoothingQuality = 'high';
    pen.drawImage(picture, x, y, side, side, 0, 0, pixels, pixels);
    return canvas.toDataURL('image/jpeg', 0.9);
  } catch {
    return null;
  }
};
