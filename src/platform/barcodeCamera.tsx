import { type BarcodeScanningResult, type BarcodeType, CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { BarcodeCameraProps, Frame } from './barcodeCameraTypes';
import { requestCameraPermission } from './cameraPermission';

/** The phone's back camera, filling the view around it. It reads whatever a label may carry. */
export const BarcodeCamera = ({
  frame,
  isPaused,
  onReady,
  onFailure,
  onScan,
}: BarcodeCameraProps) => {
  const camera = useRef<CameraView>(null);
  const [isAllowed, setAllowed] = useState(false);
  const [isReady, setReady] = useState(false);
  const isStill = useRef(false);
  const hasScanned = useRef(false);
  const lastReadings = useRef<string[]>([]);

  const receiveAnswer = useEffectEvent((mayUse: boolean) => {
    if (mayUse) setAllowed(true);
    else onFailure('refused');
  });
  useEffect(() => {
    let isHere = true;
    const receive = (mayUse: boolean) => isHere && receiveAnswer(mayUse);
    requestCameraPermission().then(receive, () => receive(false));
    return () => {
      isHere = false;
    };
  }, []);

  useEffect(() => {
    if (!isPaused) {
      hasScanned.current = false;
      lastReadings.current = [];
    }
    if (!isReady || isPaused === isStill.current) return;
    isStill.current = isPaused;
    void (isPaused ? camera.current?.pausePreview() : camera.current?.resumePreview());
  }, [isPaused, isReady]);

  const begin = () => {
    // Android begins anew after each pause.
    if (isReady) return;
    setReady(true);
    onReady();
  };
  /**
   * Android often misreads this kind, which iPhones name otherwise, at first sight. Two such codes in the
   * frame take turns.
   */
  const isDoubtful = (type: string, code: string) => {
    if (type !== 'code39') return false;
    const isFirst = !lastReadings.current.includes(code);
    lastReadings.current = [code, ...lastReadings.current].slice(0, 2);
    return isFirst;
  };
  const read = ({ type, data, bounds }: BarcodeScanningResult) => {
    if (isPaused || hasScanned.current || !isWithin(frame, bounds)) return;
    if (!isDoubtful(type, data)) hasScanned.current = onScan(data);
  };

  if (!isAllowed) return null;
  return (
    <CameraView
      ref={camera}
      style={StyleSheet.absoluteFill}
      flash="auto"
      mute
      barcodeScannerSettings={settings}
      // Taken away during a pause, Android would start the camera anew.
      onBarcodeScanned={read}
      onCameraReady={begin}
      onMountError={() => onFailure('missing')}
    />
  );
};

const barcodeTypes: BarcodeType[] = [
  'code128',
  'ean13',
  'ean8',
  'upc_a',
  'upc_e',
  'code39',
  'code93',
  'itf14',
  'codabar',
  'qr',
  'datamatrix',
  'pdf417',
  'aztec',
];
const settings = { barcodeTypes };

/** A code's middle decides. Some kinds come without their place, on iPhones even without `bounds`. */
const isWithin = (
  frame: Frame | undefined,
  bounds: BarcodeScanningResult['bounds'] | undefined,
): boolean => {
  if (!frame || !bounds?.size.width || !bounds.size.height) return true;
  const { origin, size } = bounds;
  const across = origin.x + size.width / 2 - frame.x;
  const down = origin.y + size.height / 2 - frame.y;
  return across >= 0 && across <= frame.width && down >= 0 && down <= frame.height;
};
