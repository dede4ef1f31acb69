import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { BarcodeCamera } from '@/platform/barcodeCamera';
import { requestCameraPermission } from '@/platform/cameraPermission';
import { preview } from './__mocks__/expo-camera';

jest.mock('@/platform/cameraPermission', () => ({ requestCameraPermission: jest.fn() }));

const frame = { x: 20, y: 400, width: 350, height: 140 };
const scan = jest.fn(() => true);
const ready = jest.fn();
const fail = jest.fn();

const Scanner = ({ isPaused = false }) => {
  const [isReady, setReady] = useState(false);
  const begin = () => {
    ready();
    setReady(true);
  };
  const camera = { frame, onReady: begin, onFailure: fail, onScan: scan };
  return <BarcodeCamera {...camera} isPaused={!isReady || isPaused} />;
};

const tell = async (event: string, data?: object) =>
  fireEvent(await screen.findByTestId('camera'), event, data);
const show = (data: string, y: number, width = 200, type = 'code128') =>
  tell('barcodeScanned', {
    type,
    data,
    bounds: { origin: { x: 90, y }, size: { width, height: width && 60 } },
  });

test('only what lies in the frame is read, and once', async () => {
  jest.mocked(requestCameraPermission).mockResolvedValue(true);
  const { rerender } = render(<Scanner />);
  await tell('cameraReady');
  await show('above', 100);
  scan.mockReturnValueOnce(false);
  await show('unwanted', 440);
  await show('first', 440);
  await show('second', 440);
  expect(scan.mock.calls).toEqual([['unwanted'], ['first']]);

  rerender(<Scanner isPaused />);
  await show('during the pause', 440);
  rerender(<Scanner />);
  // Android's camera begins anew.
  await tell('cameraReady');
  scan.mockReturnValueOnce(false);
  await show('placed nowhere', 0, 0);
  // iPhones read some kinds with a reader that knows no places.
  await tell('barcodeScanned', { type: 'org.iso.Code39', data: 'without a place' });
  const places = [['unwanted'], ['first'], ['placed nowhere'], ['without a place']];
  expect(scan.mock.calls).toEqual(places);
  const calls = [ready, preview.pausePreview, preview.resumePreview];
  expect(calls.map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
});

test('a kind that is often misread counts once it was read twice', async () => {
  jest.mocked(requestCameraPermission).mockResolvedValue(true);
  scan.mockClear();
  render(<Scanner />);
  await tell('cameraReady');
  for (const code of ['misread', 'above', 'below', 'above']) await show(code, 440, 200, 'code39');
  expect(scan.mock.calls).toEqual([['above']]);
});

test('a refusal is told', async () => {
  jest.mocked(requestCameraPermission).mockResolvedValue(false);
  render(<Scanner />);
  await waitFor(() => expect(fail).toHaveBeenCalledWith('refused'));
  expect(screen.queryByTestId('camera')).toBeNull();
});
