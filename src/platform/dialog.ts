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

const AWAY = ['inactive', 'background'];

let latest: { alert: OpenAlert } | undefined;

const raise = () => {
  const [alert] = alerts;
  // What is raised while she is away, or as she leaves, may never be shown.
  if (!alert || AWAY.includes(AppState.currentState)) return;
  // An iPhone has kept it for her, and would show a second one.
  if (Platform.OS === 'ios' && latest?.alert === alert) return;
  const me = { alert };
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

// On Android, the first one may also have come at the very moment that she left, and be lost.
AppState.addEventListener('change', (state) => state === 'active' && raise());
