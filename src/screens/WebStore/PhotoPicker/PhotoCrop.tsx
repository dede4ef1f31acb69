import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Minus } from '@/assets/icons/Minus';
import { Plus } from '@/assets/icons/Plus';
import { Button } from '@/components/kit/Button/Button';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Picture } from '@/components/kit/Picture/Picture';
import type { PickedPicture, PicturePiece } from '@/platform/picturePickerTypes';
import { Colors } from '@/theme/colors';
import { useIsLow } from '@/utils/useIsLow';
import { CENTRED, type CropPlace, keepFilled, pieceIn, sizeIn } from './cropPlace';

interface PhotoCropProps {
  picture: PickedPicture;
  onCut: (piece: PicturePiece) => void;
}

const FRAME = 280;
/** On a phone that lies, beside the buttons. */
const LOW_FRAME = 200;
const STEP = 1.25;

/** Where a finger, or the middle between two, came down, and how far apart they were. */
const readFingers = ({ nativeEvent }: GestureResponderEvent) => {
  const [first = nativeEvent, second = first] = nativeEvent.touches;
  return {
    count: nativeEvent.touches.length,
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    distance: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY) || 1,
  };
};

/** Lets her choose the piece of a picture that shows her best. */
export const PhotoCrop = ({ picture, onCut }: PhotoCropProps) => {
  const isLow = useIsLow();
  const frame = isLow ? LOW_FRAME : FRAME;
  const [chosen, setChosen] = useState(CENTRED);
  // The phone may have been turned since.
  const place = keepFilled(chosen, picture, frame);
  const start = useRef({ place, fingers: { count: 0, x: 0, y: 0, distance: 1 } });
  const { width, height } = sizeIn(frame, picture, place.scale);

  const show = (next: CropPlace) => setChosen(keepFilled(next, picture, frame));
  const zoomBy = (growth: number) =>
    show({ scale: place.scale * growth, x: place.x * growth, y: place.y * growth });

  const begin = (event: GestureResponderEvent) => {
    start.current = { place, fingers: readFingers(event) };
  };
  const follow = (event: GestureResponderEvent) => {
    const fingers = readFingers(event);
    const { place: from, fingers: first } = start.current;
    // A finger that comes or goes would make the picture jump.
    if (fingers.count !== first.count) {
      begin(event);
      return;
    }
    const growth = fingers.distance / first.distance;
    show({
      scale: from.scale * growth,
      x: from.x * growth + fingers.x - first.x,
      y: from.y * growth + fingers.y - first.y,
    });
  };

  return (
    <View style={[styles.crop, isLow && styles.low]}>
      <View
        testID="photoCropID"
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={begin}
        onResponderMove={follow}
        style={[styles.frame, { width: frame, height: frame }]}
      >
        <View
          style={{
            width,
            height,
            pointerEvents: 'none',
            transform: [{ translateX: place.x }, { translateY: place.y }],
          }}
        >
          <Picture uri={picture.uri} isUrgent />
        </View>
        <View style={styles.circle} />
      </View>
      <View style={[styles.controls, isLow && styles.beside]}>
        <View style={styles.zoom}>
          <IconButton label="Alejar" onPress={() => zoomBy(1 / STEP)}>
            <Minus width={20} height={20} color={Colors.TEXT_BLACK_500} />
          </IconButton>
          <IconButton label="Acercar" onPress={() => zoomBy(STEP)}>
            <Plus width={20} height={20} color={Colors.TEXT_BLACK_500} />
          </IconButton>
        </View>
        <Button
          size="large"
          style={styles.button}
          onPress={() => onCut(pieceIn(place, picture, frame))}
        >
          Usar foto
        </Button>
      </View>
    </View>
  );
};

/** Wide enough to shade the corners of the frame. */
const SHADE = 60;

const styles = StyleSheet.create({
  crop: { alignItems: 'center', gap: 16 },
  low: { flexDirection: 'row' },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    cursor: 'pointer',
  },
  // Her clients see it in a circle.
  circle: {
    position: 'absolute',
    inset: -SHADE,
    borderWidth: SHADE,
    borderRadius: FRAME,
    borderColor: Colors.BLACK_TRANSPARENT_50,
    pointerEvents: 'none',
  },
  controls: { alignSelf: 'stretch', alignItems: 'center', gap: 16 },
  beside: { flex: 1, alignSelf: 'center' },
  zoom: { flexDirection: 'row', gap: 24 },
  button: { alignSelf: 'stretch' },
});
