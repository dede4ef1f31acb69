import { createContext, use, useEffect, useRef } from 'react';
import { speak } from '@/platform/speech';
import { useIsInSight } from '@/utils/useIsInSight';

/** What she writes or presses is said first, and may change the text again. */
const SETTLING_MS = 500;

/** Tabs that she has left are still drawn beside the chosen one, and load anew with it. */
export const InChosenTab = createContext(true);

/**
 * Has a screen reader say a text that changes by itself; one that is news already when it comes up.
 * Below another page, or in another tab, it waits until she comes back.
 */
export const useSpoken = (text: string, isNews = false): void => {
  const said = useRef(isNews ? '' : text);
  const isChosen = use(InChosenTab);
  const isInSight = useIsInSight() && isChosen;
  useEffect(() => {
    // The same words are news again after they were gone.
    if (!text) said.current = '';
    if (!isInSight || text === said.current) return;
    const timer = setTimeout(() => {
      said.current = text;
      speak(text);
    }, SETTLING_MS);
    return () => clearTimeout(timer);
  }, [text, isInSight]);
};
