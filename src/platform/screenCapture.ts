import { captureScreen as capture } from 'react-native-view-shot';
import type { CaptureScreen } from './screenCaptureTypes';

export const captureScreen: CaptureScreen = (quality) =>
  capture({ format: 'jpg', quality }).catch(() => null);
