import { Alert } from 'react-native';
import type { ShowAlert } from './dialogTypes';
import { openLayer } from './layers';

export const showAlert: ShowAlert = ({ title, message, buttons = [{ text: 'OK' }] }) => {
  const close = openLayer();
  const closing = buttons.map((button) => ({
    ...button,
    onPress: () => {
      close();
      button.onPress?.();
    },
  }));
  Alert.alert(title, message, closing);
};
