import { addStyles, element } from './browserStyles';
import type { DialogButton, ShowAlert } from './dialogTypes';

/** The browser's own modal dialog keeps the focus inside and closes on Escape. */
export const showAlert: ShowAlert = ({ title, message, buttons = [{ text: 'OK' }] }) => {
  if (typeof document === 'undefined') return;
  addStyles(css);

  const dialog = element(
    'dialog',
    { className: 'platform-dialog', role: 'alertdialog', ariaLabel: title },
    element('h2', {}, title),
    element('p', {}, message ?? ''),
    element('form', { method: 'dialog' }, ...buttons.map(drawButton)),
  );
  dialog.addEventListener('close', () => {
    dialog.remove();
    const pressed = dialog.returnValue ? buttons[Number(dialog.returnValue)] : dismissing(buttons);
    pressed?.onPress?.();
  });
  document.body.append(dialog);
  dialog.showModal();
};

const drawButton = ({ text, style = 'default' }: DialogButton, index: number) =>
  element('button', { value: String(index), className: style }, text);

/** What Escape stands for. */
const dismissing = (buttons: DialogButton[]) =>
  buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');

const css = `
.platform-dialog {
  box-sizing: border-box; width: min(320px, calc(100vw - 48px)); padding: 24px; border: 0;
  border-radius: 16px; background: #fff; color: #222; box-shadow: 0 12px 40px rgb(0 0 0 / .25);
  font: 15px/1.45 system-ui, sans-serif; text-align: center;
}
.platform-dialog::backdrop { background: rgb(0 0 0 / .45) }
.platform-dialog h2 { margin: 0; font-size: 18px; line-height: 1.3 }
.platform-dialog p { margin: 8px 0 0; color: #555; white-space: pre-line }
.platform-dialog p:empty { display: none }
.platform-dialog form { display: flex; flex-wrap: wrap; gap: 8px; margin-top: 20px }
.platform-dialog button {
  flex: 1 1 110px; min-height: 44px; padding: 8px 12px; border: 1px solid #e6007e;
  border-radius: 22px; background: #e6007e; color: #fff; font: inherit; font-weight: 600; cursor: pointer;
}
.platform-dialog button.cancel { background: #fff; color: #c4006b }
.platform-dialog button.destructive { border-color: #c62828; background: #c62828 }
.platform-dialog button:focus-visible { outline: 3px solid #f7a8d2; outline-offset: 2px }
`;
