import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

interface CustomScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** How the pages of the app scroll. */
export const CustomScrollView = (props: CustomScrollViewProps) => (
  <ScrollView
    bounces={false}
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    // iOS: the field in use stays above the keyboard.
    automaticallyAdjustKeyboardInsets
    {...props}
  />
);
