import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Scrolls a page so that its form, which ends with a button, isn't cut off by the keyboard. */
export const useButtonInSight = () => {
  const page = useRef<ScrollView>(null);
  const [pageHeight, setPageHeight] = useState(0);
  const [formHeight, setFormHeight] = useState(0);
  const hidden = formHeight - pageHeight;

  useEffect(() => {
    page.current?.scrollTo({ y: Math.max(0, hidden) });
  }, [hidden]);

  return {
    page,
    measurePage: ({ nativeEvent }: LayoutChangeEvent) => setPageHeight(nativeEvent.layout.height),
    measureForm: ({ nativeEvent }: LayoutChangeEvent) => setFormHeight(nativeEvent.layout.height),
  };
};
