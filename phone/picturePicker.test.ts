import { Camera } from 'expo-camera';
import * as system from 'expo-image-picker';
import { cutPicture, openCameraPicker, openGalleryPicker } from '@/platform/picturePicker';
import { CENTRED, pieceIn } from '@/screens/WebStore/PhotoPicker/cropPlace';
import { permissions } from './systemQuestion';

const portrait = { uri: 'file:///portrait.heic', width: 900, height: 1200 };

test('her photo becomes a small square, whatever the phone gives', async () => {
  jest.mocked(system.launchCameraAsync).mockResolvedValue({ canceled: false, assets: [portrait] });
  const picture = await openCameraPicker();
  expect(picture).toEqual(portrait);

  const photo = await cutPicture(portrait, pieceIn(CENTRED, portrait, 300), 300);
  const [, type, steps = ''] = photo?.match(/^data:(.+);base64,(.+)$/) ?? [];
  expect([type, ...JSON.parse(atob(steps))]).toEqual([
    'image/jpeg',
    { uri: portrait.uri },
    { crop: { originX: 0, originY: 150, width: 900, height: 900 } },
    { resize: { width: 300, height: 300 } },
  ]);
});

test('without her leave, or when she changes her mind, there is no picture', async () => {
  jest.mocked(system.launchCameraAsync).mockClear();
  jest.mocked(system.launchImageLibraryAsync).mockResolvedValue({ canceled: true, assets: null });
  expect(await openGalleryPicker()).toBeNull();
  jest.mocked(system.launchImageLibraryAsync).mockRejectedValue(new Error('No gallery'));
  expect(await openGalleryPicker()).toBeNull();
  jest.spyOn(permissions, 'requestPermission').mockResolvedValue('denied');
  jest.mocked(Camera.requestCameraPermissionsAsync).mockResolvedValue({ granted: false } as never);
  expect(await openCameraPicker()).toBeNull();
  expect(system.launchCameraAsync).not.toHaveBeenCalled();
});
