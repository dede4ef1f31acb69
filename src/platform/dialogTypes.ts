export interface DialogButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

interface Dialog {
  title: string;
  message?: string;
  /** Without any, a single "OK" closes the dialog. */
  buttons?: DialogButton[];
}

export type ShowAlert = (dialog: Dialog) => void;
