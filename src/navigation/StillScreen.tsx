import { type ReactNode, useEffect, useInsertionEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { keepScreen } from '@/state/keepScreen';
import { KeepSlice } from '@/state/keptSlices';

interface StillScreenProps {
  navigation: {
    isFocused: () => boolean;
    addListener: (type: 'focus', listener: () => void) => () => void;
  };
  /** New whenever somebody opens the screen. */
  params?: object;
  children: ReactNode;
}

/**
 * A screen that others cover stands still: it neither draws nor reacts to what happens above it. When
 * it comes back, the slices that it keeps hold again what it showed.
 */
export const StillScreen = ({ navigation, params, children }: StillScreenProps) => {
  const [still] = useState(() => keepScreen(navigation.isFocused));
  // Before the effects of the screen itself.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the screen is opened anew
  useInsertionEffect(still.reopen, [still, params]);
  useEffect(() => {
    // Opened below another screen, it may have come to light before anybody listened.
    if (navigation.isFocused()) still.comeBack();
    return navigation.addListener('focus', still.comeBack);
  }, [navigation, still]);

  return (
    <Provider store={still.store}>
      <KeepSlice value={still.keep}>{children}</KeepSlice>
    </Provider>
  );
};
