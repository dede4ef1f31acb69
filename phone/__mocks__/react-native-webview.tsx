import { type Ref, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';

export const goBack = jest.fn();

export const WebView = ({ ref, ...props }: ViewProps & { ref?: Ref<object> }) => {
  useImperativeHandle(ref, () => ({ goBack }), []);
  return <View {...props} />;
};
