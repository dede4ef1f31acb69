import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import {
  Keyboard,
  type LayoutChangeEvent,
  Platform,
  ScrollView,
  type ScrollViewProps,
} from 'react-native';
import { keepFieldInSight } from './keepFieldInSight';
import { Page } from './showField';

/** What a page that moves along with the keyboard needs to come to its end, once that has. */
const SETTLING_MS = 100;

interface CustomScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView | null>;
}

/** How the pages of the app scroll. */
export const CustomScrollView = ({ ref, onLayout, ...props }: CustomScrollViewProps) => {
  const page = useRef<ScrollView>(null);
  const height = useRef(0);
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => page.current, []);

  // While an iPhone's page still shrinks, it can't be scrolled as far as it has to.
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    let timer: ReturnType<typeof setTimeout>;
    const shown = Keyboard.addListener('keyboardDidShow', () => {
      timer = setTimeout(() => keepFieldInSight(page.current), SETTLING_MS);
    });
    return () => {
      clearTimeout(timer);
      shown.remove();
    };
  }, []);

  const follow = (event: LayoutChangeEvent) => {
    const { layout } = event.nativeEvent;
    if (layout.height < height.current) keepFieldInSight(page.current);
    height.current = layout.height;
    onLayout?.(event);
  };

  return (
    <Page value={page}>
      <ScrollView
        // An iPhone reloads nothing that can't be pulled out of its place.
        bounces={Boolean(props.refreshControl)}
        // A tap on the clock moves nothing on an iPhone where two lists would answer it.
        scrollsToTop={!props.horizontal}
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={page}
        // Browsers see to the field in use by themselves.
        onLayout={Platform.OS === 'web' ? onLayout : follow}
      />
    </Page>
  );
};
