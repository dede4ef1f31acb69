import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { prepareZXingModule, type ReaderOptions, readBarcodes } from 'zxing-wasm/reader';
import decoder from 'zxing-wasm/reader/zxing_reader.wasm?url';
import type { BarcodeCameraProps, Frame } from './barcodeCameraTypes';

/** Between two looks; a code is read within one of them. */
const PAUSE_MS = 60;

const options: ReaderOptions = { maxNumberOfSymbols: 1, tryHarder: true };

/** The browser's camera, filling the view around it. It looks at nothing but the frame. */
export const BarcodeCamera = ({
  frame,
  isPaused,
  onReady,
  onFailure,
  onScan,
}: BarcodeCameraProps) => {
  const video = useRef<HTMLVideoElement>(null);
  const [isReady, setReady] = useState(false);

  const begin = useEffectEvent(() => {
    setReady(true);
    onReady();
  });
  const fail = useEffectEvent((error: unknown) =>
    onFailure(error instanceof Error && error.name === 'NotAllowedError' ? 'refused' : 'missing'),
  );
  useEffect(() => {
    let isHere = true;
    const opening = openCamera();
    const decoding = loadDecoder();
    const show = async () => {
      const stream = await opening;
      if (!isHere || !video.current) return;
      video.current.srcObject = stream;
      await Promise.all([video.current.play(), decoding]);
      if (isHere) begin();
    };
    show().catch((error) => isHere && fail(error));
    // Nobody waits for it without a camera.
    decoding.catch(() => {});
    return () => {
      isHere = false;
      // She may allow the camera only after she has left.
      opening.then(closeCamera, () => {});
    };
  }, []);

  const look = useEffectEvent(async () => {
    const picture = video.current && cutOut(video.current, frame);
    const [code] = picture ? await readBarcodes(picture, options) : [];
    return code?.text;
  });
  const scan = useEffectEvent((code: string) => onScan(code));
  useEffect(() => {
    if (!isReady || isPaused) return;
    const shown = video.current;
    let isLooking = true;
    const read = async () => {
      while (isLooking) {
        const code = await look();
        if (code && isLooking && scan(code)) return;
        await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      }
    };
    shown?.play().catch(() => {});
    read().catch((error) => isLooking && fail(error));
    return () => {
      isLooking = false;
      shown?.pause();
    };
  }, [isReady, isPaused]);

  return <video ref={video} muted playsInline style={filling} />;
};

const openCamera = async (): Promise<MediaStream> =>
  // Pages that came without encryption have no camera at all.
  navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } },
  });

const closeCamera = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop();
};

/** It comes from where the app comes from. */
const loadDecoder = () =>
  prepareZXingModule({ overrides: { locateFile: () => decoder }, fireImmediately: true });

const canvas = document.createElement('canvas');

/** What the video shows within the frame, at the camera's own sharpness. */
const cutOut = (video: HTMLVideoElement, frame?: Frame): ImageData | undefined => {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  if (!videoWidth || !clientWidth) return undefined;
  // The picture covers the view, and what is too much is cut off on both sides.
  const scale = Math.max(clientWidth / videoWidth, clientHeight / videoHeight);
  const { x, y, width, height } = frame ?? {
    x: 0,
    y: 0,
    width: clientWidth,
    height: clientHeight,
  };
  const left = (x - (clientWidth - videoWidth * scale) / 2) / scale;
  const top = (y - (clientHeight - videoHeight * scale) / 2) / scale;
  canvas.width = Math.round(width / scale);
  canvas.height = Math.round(height / scale);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  context?.drawImage(video, -left, -top);
  return context?.getImageData(0, 0, canvas.width, canvas.height);
};

const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
