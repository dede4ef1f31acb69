import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { fetchPicture } from '@/platform/fetchPicture';

/** The list has come to rest when it hasn't moved for so long. */
const STILL_MS = 300;
/** The list draws the neighbours in advance. These are where the header's double arrows lead. */
const FAR_PAGES = [10, -10];
const REST_MS = 400;

/** Which page is read: the one in the middle of the list, or the one that it is on its way to. */
export const useCurrentPage = (pages: { uri: string }[], pageLength: number) => {
  const [index, setIndex] = useState(0);
  // Who reads on from there never sees most of the far pages.
  const [jumpedTo, setJumpedTo] = useState(0);
  const height = useRef(0);
  const offset = useRef(0);
  const jump = useRef<ReturnType<typeof setTimeout>>(undefined);

  const update = () => {
    const middle = Math.floor((offset.current + height.current / 2) / pageLength);
    setIndex(Math.max(0, Math.min(pages.length - 1, middle)));
  };

  useEffect(() => {
    const timer = setTimeout(() => {
      for (const distance of FAR_PAGES) {
        const page = pages[jumpedTo + distance];
        if (page) fetchPicture(page.uri);
      }
    }, REST_MS);
    return () => clearTimeout(timer);
  }, [pages, jumpedTo]);
  useEffect(() => () => clearTimeout(jump.current), []);

  const waitForRest = () => {
    clearTimeout(jump.current);
    jump.current = setTimeout(() => {
      jump.current = undefined;
      update();
    }, STILL_MS);
  };

  return {
    index,
    /** The header counts on from there, however often its arrows are pressed on the way. */
    goTo: (page: number) => {
      waitForRest();
      if (Math.abs(page - index) > 1) setJumpedTo(page);
      setIndex(page);
    },
    measure: ({ nativeEvent }: LayoutChangeEvent) => {
      height.current = nativeEvent.layout.height;
    },
    follow: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
      if (jump.current) waitForRest();
      else update();
    },
  };
};
