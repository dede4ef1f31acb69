import { useEffect, useRef } from 'react';
import { speak } from '@/platform/speech';

/** Has a screen reader say a text that changes by itself; one that is news already when it comes up. */
export const useSpoken = (text: string, isNews = false): void => {
  const said = useRef(isNews ? '' : text);
  useEffect(() => {
    if (text && text !== said.current) speak(text);
    said.current = text;
  }, [text]);
};
