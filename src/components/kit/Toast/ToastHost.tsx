import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { SafeArea } from '@/platform/safeArea';
import { type ShownToast, toastBoard } from '@/utils/toastBoard';
import { ToastMotion } from './ToastMotion';
import { toastConfig } from './toastConfig';
import { LEAVING_MS } from './toastMotionTypes';

/** Shows toasts above its layer; a tap sends one away early. */
export const ToastHost = () => {
  const [toast, setToast] = useState<ShownToast | null>(null);
  const [isLeaving, setLeaving] = useState(false);

  useEffect(() => {
    const redraw = () => {
      const shown = toastBoard.shownBy(redraw);
      setLeaving(!shown);
      // One that goes is drawn until it has gone.
      if (shown) setToast(shown);
    };
    const end = toastBoard.addHost(redraw);
    redraw();
    return end;
  }, []);

  useEffect(() => {
    if (!isLeaving) return;
    // The next one may have come just now.
    const clear = () => setToast((last) => (last === toast ? null : last));
    const timer = setTimeout(clear, LEAVING_MS);
    return () => clearTimeout(timer);
  }, [isLeaving, toast]);

  return (
    <SafeArea edges={['top']} pointerEvents="box-none" style={styles.place}>
      {toast && (
        <ToastMotion
          key={toast.key}
          isLeaving={isLeaving}
          style={[styles.toast, { marginTop: toast.topOffset }]}
        >
          <Pressable tabIndex={-1} onPress={toastBoard.hide}>
            {toastConfig[toast.type](toast)}
          </Pressable>
        </ToastMotion>
      )}
    </SafeArea>
  );
};

const styles = StyleSheet.create({
  // Windows reach behind the status bar, and what is placed in them begins at their edge.
  place: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, alignItems: 'center' },
  toast: { width: '100%', maxWidth: 512, paddingHorizontal: 16 },
});
