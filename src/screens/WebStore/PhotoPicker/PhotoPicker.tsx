import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { cutPicture, openCameraPicker, openGalleryPicker } from '@/platform/picturePicker';
import type { PickedPicture, PicturePiece } from '@/platform/picturePickerTypes';
import { sheetBody } from '@/theme/sheetPadding';
import { useLatest } from '@/utils/useLatest';
import { PhotoCrop } from './PhotoCrop';

interface PhotoPickerProps {
  /** What opens it, in place of its own button. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Takes the picture as a data URI. */
  onSelect: (photo: string) => void;
  isSelected?: boolean;
}

/** In pixels, each way. */
const PHOTO_SIZE = 300;

/** Where she takes the picture of her store, or chooses one that she has. */
export const PhotoPicker = ({
  children,
  style,
  onSelect,
  isSelected = false,
}: PhotoPickerProps) => {
  const [isOpen, setOpen] = useState(false);
  const [picture, setPicture] = useState<PickedPicture>();
  const picks = useLatest();
  const open = () => setOpen(true);

  const close = () => {
    picks.cancel();
    setOpen(false);
    setPicture(undefined);
  };

  const cut = async (picked: PickedPicture, piece: PicturePiece) => {
    const isAwaited = picks.begin();
    const photo = await cutPicture(picked, piece, PHOTO_SIZE);
    if (!isAwaited()) return;
    close();
    if (photo) onSelect(photo);
  };

  const pickWith = async (openPicker: typeof openCameraPicker) => {
    const isAwaited = picks.begin();
    const picked = await openPicker();
    if (!isAwaited()) return;
    if (picked) setPicture(picked);
    else close();
  };

  return (
    <View style={style}>
      <Trigger isSelected={isSelected} onPress={open}>
        {children}
      </Trigger>
      <BottomSheetModal
        isVisible={isOpen}
        handleClose={close}
        showCloseButton
        // Her finger moves the picture.
        swipeDirection={picture ? null : undefined}
        title={picture ? 'Ajusta tu foto' : 'Seleccione una opción'}
      >
        <View style={styles.sheet}>
          {picture ? (
            <PhotoCrop picture={picture} onCut={(piece) => void cut(picture, piece)} />
          ) : (
            <>
              <Button
                appearance="outline"
                size="large"
                onPress={() => void pickWith(openCameraPicker)}
              >
                Tomar una foto
              </Button>
              <Button
                appearance="outline"
                size="large"
                onPress={() => void pickWith(openGalleryPicker)}
              >
                Seleccionar desde galería
              </Button>
            </>
          )}
        </View>
      </BottomSheetModal>
    </View>
  );
};

interface TriggerProps {
  isSelected: boolean;
  onPress: () => void;
  children?: ReactNode;
}

const Trigger = ({ isSelected, onPress, children }: TriggerProps) => {
  if (children) {
    return (
      <Touchable role="button" aria-label="Cambiar foto" onPress={onPress}>
        {children}
      </Touchable>
    );
  }
  if (isSelected) return <LinkButton label="Cambiar" onPress={onPress} />;
  return (
    <Button appearance="outline" onPress={onPress}>
      Seleccione
    </Button>
  );
};

const styles = StyleSheet.create({
  sheet: { ...sheetBody, gap: 16 },
});
