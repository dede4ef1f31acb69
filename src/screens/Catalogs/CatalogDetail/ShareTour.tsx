import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { GuidedTour, type TourStep } from '@/components/kit/GuidedTour/GuidedTour';
import { FIRST_SOCIA_CATALOG_DETAILS } from '@/config/constants';
import { storeData, verifyData } from '@/utils/storage';

const BEFORE_TOUR_MS = 1000;
/** The bright ring around the button. */
const MARGIN = 16;

const texts = {
  title: 'Compartir catálogo',
  text: 'Comparte el catálogo personalizado con tus clientes o descárgalo en PDF',
};

/** Shows members, once on each device, what the button over the pages does. */
export const ShareTour = ({ target }: { target: RefObject<View | null> }) => {
  const isFocused = useIsFocused();
  const window = useWindowDimensions();
  const [step, setStep] = useState<TourStep>();

  const start = useEffectEvent(async () => {
    if (await verifyData(FIRST_SOCIA_CATALOG_DETAILS)) return;
    target.current?.measureInWindow((x, y, width, height) => {
      const right = window.width - x - width - MARGIN;
      const bottom = window.height - y - height - MARGIN;
      setStep({ ...texts, spot: { right, bottom, size: width + 2 * MARGIN } });
      void storeData(FIRST_SOCIA_CATALOG_DETAILS, 'true');
    });
  });
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(start, BEFORE_TOUR_MS);
    return () => clearTimeout(timer);
  }, [isFocused]);

  return step && <GuidedTour steps={[step]} onEnd={() => setStep(undefined)} />;
};
