import { useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { useFloatingRoom } from '@/utils/floatingRoom';

/** After the keyboard is there, and after the page has brought the field into sight. */
const SETTLED_MS = 150;

/** What floats over the screen, less the margin below the form. */
const FLOATING = 55;

/** From a password's field to below the button. */
const FIELD_AND_BUTTON = 213;

/**
 * Scrolls a page so that its form, which ends with a button, isn't cut off by the keyboard. What floats
 * over the screen goes between that button and those of the footer, and stays there on small phones, where
 * the page scrolls.
 */
export const useButtonInSight = () => {
  const page = useRef<ScrollView>(null);
  const [pageHeight, setPageHeight] = useState(0);
  const [formHeight, setFormHeight] = useState(0);
  const [footerTop, setFooterTop] = useState(0);
  const [scrolled, setScrolled] = useState(0);
  useFloatingRoom(Math.max(0, pageHeight + scrolled - Math.max(footerTop, formHeight + FLOATING)));
  const hidden = formHeight - pageHeight;
  const hasRoom = pageHeight >= FIELD_AND_BUTTON;

  useEffect(() => {
    // Over the keyboard of a phone that lies there is room for the field alone, which the page sees to.
    if (!hasRoom) return;
    const show = () => page.current?.scrollTo({ y: Math.max(0, hidden) });
    show();
    // An iPhone's page still shrinks then, and goes only as far as it can.
    let timer: ReturnType<typeof setTimeout>;
    const shown = Keyboard.addListener('keyboardDidShow', () => {
      timer = setTimeout(show, SETTLED_MS);
    });
    return () => {
      clearTimeout(timer);
      shown.remove();
    };
  }, [hidden, hasRoom]);

  return {
    page,
    follow: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setScrolled(nativeEvent.contentOffset.y),
    measurePage: ({ nativeEvent }: LayoutChangeEvent) => setPageHeight(nativeEvent.layout.height),
    measureFooter: ({ nativeEvent }: LayoutChangeEvent) => setFooterTop(nativeEvent.layout.y),
    measureForm: ({ nativeEvent }: LayoutChangeEvent) => setFormHeight(nativeEvent.layout.height),
  };
};
