import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { shareAsync } from 'expo-sharing';
import { captureScreen } from 'react-native-view-shot';
import * as permissions from '@/platform/permissions';
import { shareScreen } from '@/screens/Credit/FinavelPaymentReference/shareScreen';
import { showToast, showToastError, showToastSuccess } from '@/utils/toast';

jest.mock('@/utils/toast');

const PICTURE = 'file:///cache/screen.jpg';

beforeEach(() => jest.clearAllMocks());

test('a picture of the screen lies among her photos before other apps get it', async () => {
  await shareScreen();
  expect(captureScreen).toHaveBeenCalledWith({ format: 'jpg', quality: 0.8 });
  expect(Asset.create).toHaveBeenCalledWith(PICTURE);
  expect(showToastSuccess).toHaveBeenCalledWith('Captura de pantalla guardada en documentos');
  expect(shareAsync).toHaveBeenCalledWith(PICTURE, { mimeType: undefined });
  expect(showToast).not.toHaveBeenCalled();
});

test.each([
  ['taken', captureScreen],
  ['saved', Asset.create],
])('a picture that cannot be %s is not shared', async (_, step) => {
  jest.mocked<(...args: never[]) => Promise<unknown>>(step).mockRejectedValueOnce(new Error());
  await shareScreen();
  expect(showToastError).toHaveBeenCalledTimes(1);
  expect(showToastSuccess).not.toHaveBeenCalled();
  expect(shareAsync).not.toHaveBeenCalled();
});

test('who keeps her photos to herself can share it, and hears of nothing saved', async () => {
  jest
    .mocked<(...args: never[]) => Promise<object>>(requestPermissionsAsync)
    .mockResolvedValueOnce({ granted: false });
  jest.spyOn(permissions, 'hasStoragePermission').mockResolvedValueOnce(false);
  await shareScreen();
  expect(Asset.create).not.toHaveBeenCalled();
  expect(showToastSuccess).not.toHaveBeenCalled();
  expect(shareAsync).toHaveBeenCalledTimes(1);
});
