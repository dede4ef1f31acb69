import { useEffect, useEffectEvent, useState } from 'react';
import { usePause } from '@/utils/usePause';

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
  const typing = usePause(PAUSE_MS);

  const comeBack = useEffectEvent(() => onPause(text));
  const leave = useEffectEvent(() => {
    typing.cancel();
    onLeave();
  });
  useEffect(() => {
    const stopListening = [
      navigation.addListener('focus', comeBack),
      navigation.addListener('blur', leave),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [navigation]);

  const type = (typed: string) => {
    setText(typed);
    typing.wait(() => onPause(typed));
  };
  return [text, type] as const;
};
