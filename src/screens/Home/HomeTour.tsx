import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { GuidedTour } from '@/components/kit/GuidedTour/GuidedTour';
import { useButtonPlace } from '@/components/TutorialsButton/useButtonPlace';
import { FIRST_OPENING_TUTORIALS } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { useIsCovered } from '@/platform/layers';
import { bottomInset } from '@/platform/safeArea';
import { selectTutorialsEnabled } from '@/state/user/userSelectors';
import { hasSessionEnded } from '@/utils/lateAnswers';
import { useRemoteValue } from '@/utils/remoteValue';
import { forgetData, storeData, verifyData } from '@/utils/storage';

const texts = {
  title: '¿Eres nueva comprando en línea?',
  text: 'Aquí te enseñamos paso a paso cómo hacerlo ¡Es muy sencillo!',
};
/** The light around the tutorials' button. */
const SIZE = 92;

const BEFORE_TOUR_MS = 1000;

/** Shows new buyers, once, where the tutorials are. `onStart` hears of it first. */
export const HomeTour = ({ onStart }: { onStart: () => void }) => {
  const hasTutorials = useRemoteValue(remoteConfigs.appTutorialsVideos).some(
    ({ available }) => available === true,
  );
  const isEnabled = useSelector(selectTutorialsEnabled);
  const isFocused = useIsFocused();
  // Its light would fall on what lies over home: the list of stores, after a first sign-in.
  const isCovered = useIsCovered();
  const [isOpen, setOpen] = useState(false);
  const button = useButtonPlace({ isInShop: true });
  const canStart = hasTutorials && isEnabled && isFocused && !isCovered;

  useEffect(() => {
    if (!hasTutorials) void forgetData(FIRST_OPENING_TUTORIALS);
  }, [hasTutorials]);

  const start = useEffectEvent(async () => {
    // What the device knew went with her session.
    if (hasSessionEnded() || (await verifyData(FIRST_OPENING_TUTORIALS))) return;
    onStart();
    setOpen(true);
    void storeData(FIRST_OPENING_TUTORIALS, 'true');
  });
  useEffect(() => {
    if (!canStart) return;
    const timer = setTimeout(start, BEFORE_TOUR_MS);
    return () => clearTimeout(timer);
  }, [canStart]);

  if (!isOpen) return null;
  const spot = {
    right: button.right + (button.width - SIZE) / 2,
    // The button keeps clear of the system's own bar, and the tour covers the whole window.
    bottom: bottomInset + button.bottom + (button.height - SIZE) / 2,
    size: SIZE,
  };
  return <GuidedTour steps={[{ ...texts, spot }]} onEnd={() => setOpen(false)} />;
};
