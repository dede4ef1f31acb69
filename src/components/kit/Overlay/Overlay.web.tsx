import { type SyntheticEvent, useLayoutEffect, useRef, useState } from 'react';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { openDialog } from '@/platform/browserDialogs';
import { addStyles } from '@/platform/browserStyles';
import { useLayer } from '@/platform/layers';
import type { OverlayProps } from './overlayTypes';

/**
 * The browser's own modal dialog: it keeps the focus inside and gives it back, and Escape and the back
 * button reach it.
 */
export const Overlay = ({
  onClose,
  fades = false,
  isLeaving = false,
  accessibilityLabel,
  testID,
  children,
}: OverlayProps) => {
  const dialog = useRef<HTMLDialogElement>(null);
  const [isOpen, setOpen] = useState(false);
  useLayer();

  // The content comes after the opening, so that a field in it can take the focus.
  useLayoutEffect(() => {
    const { current } = dialog;
    if (current) openDialog(current);
    setOpen(true);
    return () => current?.close();
  }, []);

  const cancel = (event: SyntheticEvent) => {
    if (event.target !== event.currentTarget) return;
    event.preventDefault();
    onClose?.();
  };

  return (
    <dialog
      ref={dialog}
      className={fades ? 'overlay fading' : 'overlay'}
      aria-label={accessibilityLabel}
      data-testid={testID}
      inert={isLeaving}
      onCancel={cancel}
      // Asked twice, a browser closes it without us.
      onClose={() => dialog.current?.showModal()}
    >
      {isOpen && children}
      <ToastHost />
    </dialog>
  );
};

addStyles(`
.overlay {
  position: fixed; inset: 0; box-sizing: border-box; display: flex; flex-direction: column;
  width: var(--app-width, 100%); height: 100%; max-width: none; max-height: none;
  margin: 0 auto; padding: 0; border: 0; outline: none; overflow: hidden; overscroll-behavior: contain;
  background: none; color: inherit;
  /* Even when the screen that it belongs to is covered by now. */
  visibility: visible;
}
.overlay::backdrop { background: none }
.overlay.fading { animation: fade-in 150ms ease-out }
@keyframes fade-in { from { opacity: 0 } }
`);
