import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Overlay } from '@/components/kit/Overlay/Overlay';
import { Colors } from '@/theme/colors';
import { useDimentions } from '@/utils/useDimentions';
import { TooltipCustom } from './TooltipCustom';

export interface TourStep {
  title: string;
  text: string;
  /** The circle that stays bright, measured from the window's corner. */
  spot: { right: number; bottom: number; size: number };
}

interface GuidedTourProps {
  steps: TourStep[];
  onEnd: () => void;
}

/** Dims the screen but for one place at a time, and says what can be done there. */
export const GuidedTour = ({ steps, onEnd }: GuidedTourProps) => {
  const [index, setIndex] = useState(0);
  const { isPortrait } = useDimentions();
  const step = steps[index];
  if (!step) return null;
  const { right, bottom, size } = step.spot;
  return (
    <Overlay accessibilityLabel="Recorrido" fades onClose={onEnd}>
      <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onEnd}>
        <View
          style={[
            styles.dimmed,
            { right: right - DIMMED, bottom: bottom - DIMMED, width: size + 2 * DIMMED },
          ]}
        />
      </Pressable>
      <View
        pointerEvents="box-none"
        style={[
          styles.tooltip,
          // A phone on its side has no room above the spot.
          isPortrait ? { bottom: bottom + size + 40 } : [styles.beside, { right: right + size }],
        ]}
      >
        <TooltipCustom
          currentStep={step}
          isFirstStep={index === 0}
          isLastStep={index === steps.length - 1}
          handleNext={() => setIndex(index + 1)}
          handlePrev={() => setIndex(index - 1)}
          handleStop={onEnd}
        />
      </View>
    </Overlay>
  );
};

/** A border wide enough to cover the screen around the spot. */
const DIMMED = 2000;

const styles = StyleSheet.create({
  dimmed: {
    position: 'absolute',
    aspectRatio: 1,
    // Without it, iPhones paint the border into a picture of its size, which takes more memory than there is.
    overflow: 'hidden',
    borderWidth: DIMMED,
    borderRadius: 2 * DIMMED,
    borderColor: Colors.BLACK_TRANSPARENT_50,
  },
  tooltip: { position: 'absolute', left: 0, right: 0 },
  beside: { top: 0, bottom: 0, justifyContent: 'center' },
});
