import { type Ref, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';

export const goBack = jest.fn();

/** Native views know nothing of `aria-label`. */
export const WebView = ({ ref, 'aria-label': _, ...props }: ViewProps & { ref?: Ref<object> }) => {
  useImperativeHandle(ref, () => ({ goBack }), []);
  return <View {...props} />;
};
