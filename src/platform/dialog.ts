import { Alert, AppState, Platform } from 'react-native';
import { type Dialog, type DialogButton, dismissing, type ShowAlert } from './dialogTypes';
import { openLayer } from './layers';

interface OpenAlert extends Dialog {
  buttons: DialogButton[];
  close: () => void;
}

/** The first one is on the screen, the others follow: Android throws one away for the next. */
const alerts: OpenAlert[] = [];

export const showAlert: ShowAlert = ({ buttons = [{ text: 'OK' }], ...dialog }) => {
  alerts.push({ ...dialog, buttons, close: openLayer() });
  if (alerts.length === 1) raise();
};

let latest: object | undefined;

const raise = () => {
  const [alert] = alerts;
  if (!alert || isAway()) return;
  const me = {};
  latest = me;
  const answer = (button?: DialogButton) => {
    if (alerts[0] !== alert) return;
    alerts.shift();
    alert.close();
    raise();
    button?.onPress?.();
  };
  Alert.alert(
    alert.title,
    alert.message,
    alert.buttons.map((button) => ({ ...button, onPress: () => answer(button) })),
    // Raised anew, it has only made room for itself.
    { onDismiss: () => latest === me && answer(dismissing(alert.buttons)) },
  );
};

const isAndroid = Platform.OS === 'android';

/** Android shows nothing that is raised meanwhile, not even afterwards. */
const isAway = () => isAndroid && AppState.currentState === 'background';

// The first one may also have come at the very moment that she left, and be lost.
if (isAndroid) AppState.addEventListener('change', (state) => state === 'active' && raise());
