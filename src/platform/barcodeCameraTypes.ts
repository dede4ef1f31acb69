export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface BarcodeCameraProps {
  /** Only codes within it count. In the view's own measures; without it, every code does. */
  frame?: Frame;
  /** Its picture stands still, and no code is read. */
  isPaused: boolean;
  /** From now on it can read. */
  onReady: () => void;
  /** She doesn't allow it ("refused"), or there is none that works ("missing"). */
  onFailure: (reason: 'refused' | 'missing') => void;
  /** Answers whether it takes the code. Then the next one is read after a pause; else it looks on. */
  onScan: (code: string) => boolean;
}
