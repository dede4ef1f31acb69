import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { type ShownToast, toastBoard } from '@/utils/toastBoard';
import { ToastMotion } from './ToastMotion';
import { toastConfig } from './toastConfig';

/** Shows toasts above its layer; a tap sends one away early. */
export const ToastHost = () => {
  const [toast, setToast] = useState<ShownToast | null>(null);

  useEffect(() => {
    const redraw = () => setToast(toastBoard.shownBy(redraw));
    const end = toastBoard.addHost(redraw);
    redraw();
    return end;
  }, []);

  if (!toast) return null;
  return (
    <ToastMotion key={toast.key} style={[styles.place, { top: toast.topOffset }]}>
      <Pressable tabIndex={-1} onPress={toastBoard.hide}>
        {toastConfig[toast.type](toast)}
      </Pressable>
    </ToastMotion>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, zIndex: 1, alignItems: 'center' },
});
