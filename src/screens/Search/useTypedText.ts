import { useEffect, useEffectEvent, useRef, useState } from 'react';

interface Navigation {
  addListener: (type: 'focus' | 'blur', listener: () => void) => () => void;
}

interface Reactions {
  /** Called with the text at the end of each pause, and when the screen is looked at again. */
  onPause: (text: string) => void;
  onLeave: () => void;
}

const PAUSE_MS = 500;

/** A text that is looked up while it is typed, for as long as its screen is in front. */
export const useTypedText = (navigation: Navigation, { onPause, onLeave }: Reactions) => {
  const [text, setText] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const lookUpIn = (milliseconds: number, typed: string) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => onPause(typed), milliseconds);
  };
  // A moment later the screen that comes back has its former content again.
  const comeBack = useEffectEvent(() => lookUpIn(0, text));
  const leave = useEffectEvent(() => {
    clearTimeout(timer.current);
    onLeave();
  });

  useEffect(() => {
    const stopListening = [
      navigation.addListener('focus', comeBack),
      navigation.addListener('blur', leave),
    ];
    return () => {
      for (const stop of stopListening) stop();
      clearTimeout(timer.current);
    };
  }, [navigation]);

  const type = (typed: string) => {
    setText(typed);
    lookUpIn(PAUSE_MS, typed);
  };
  return [text, type] as const;
};
