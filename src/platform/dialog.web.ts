import { Colors } from '@/theme/colors';
import { openDialog } from './browserDialogs';
import { addStyles, element } from './browserStyles';
import { type DialogButton, dismissing, type ShowAlert } from './dialogTypes';
import { openLayer } from './layers';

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
  const close = openLayer();
  dialog.addEventListener('close', () => {
    close();
    dialog.remove();
    const pressed = dialog.returnValue ? buttons[Number(dialog.returnValue)] : dismissing(buttons);
    pressed?.onPress?.();
  });
  document.body.append(dialog);
  openDialog(dialog);
};

const drawButton = ({ text, style = 'default' }: DialogButton, index: number) =>
  element('button', { value: String(index), className: style }, text);

const css = `
.platform-dialog {
  box-sizing: border-box; width: min(320px, calc(100vw - 48px)); padding: 24px; border: 0;
  border-radius: 8px; background: ${Colors.WHITE}; color: ${Colors.TEXT_BLACK_500}; box-shadow: 0 12px 40px rgb(0 0 0 / .25);
  font: 15px/1.45 Roboto, system-ui, sans-serif; text-align: center;
}
.platform-dialog::backdrop { background: ${Colors.BLACK_TRANSPARENT_50} }
.platform-dialog h2 { margin: 0; font-size: 18px; line-height: 1.3 }
.platform-dialog p { margin: 8px 0 0; color: ${Colors.GRAY_800}; white-space: pre-line }
.platform-dialog p:empty { display: none }
.platform-dialog form { display: flex; flex-wrap: wrap; gap: 8px; margin-top: 20px }
.platform-dialog button {
  flex: 1 1 110px; min-height: 44px; padding: 8px; white-space: nowrap; border: 1px solid ${Colors.STATE_PRIMARY_DEFAULT};
  border-radius: 4px; background: ${Colors.STATE_PRIMARY_DEFAULT}; color: ${Colors.WHITE}; font: inherit; font-weight: 600; cursor: pointer;
}
.platform-dialog form:has(> :nth-child(3)) { flex-wrap: wrap-reverse }
.platform-dialog form:has(> :nth-child(3)) button { flex-basis: 100% }
.platform-dialog button.cancel { background: ${Colors.WHITE}; color: ${Colors.STATE_PRIMARY_DEFAULT} }
.platform-dialog button.destructive { border-color: ${Colors.BRAND_RED_700}; background: ${Colors.BRAND_RED_700} }
`;
