import { useState } from 'react';
import type { ScrollViewProps } from 'react-native';

/** For a long list in a page that scrolls: one page more each time she comes near the end. */
export const usePages = () => {
  const [reached, setReached] = useState({ pages: 1, height: 0 });
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { height } = contentSize;
    if (contentOffset.y + 2 * layoutMeasurement.height < height) return;
    // Without more to show, the page stays as high as it was.
    setReached((last) => (last.height === height ? last : { pages: last.pages + 1, height }));
  };
  return { pages: reached.pages, onScroll };
};
