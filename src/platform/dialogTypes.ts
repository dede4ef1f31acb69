export interface DialogButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface Dialog {
  title: string;
  message?: string;
  /** Without any, a single "OK" closes the dialog. */
  buttons?: DialogButton[];
}

export type ShowAlert = (dialog: Dialog) => void;

/** What it means to close a dialog without a press on any of its buttons. */
export const dismissing = (buttons: DialogButton[]): DialogButton | undefined =>
  buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');
