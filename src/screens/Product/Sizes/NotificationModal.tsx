import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { openFlow } from '@/routes/places';
import { Colors } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';
import { sheetBody } from '@/theme/sheetPadding';
import { BellPicture } from './BellPicture';

interface NotificationModalProps {
  visible: boolean;
  /** false: an alert that she has is taken back. */
  isSubscribing: boolean;
  onClose: () => void;
  onSubmit: () => void;
}

export const NotificationModal = ({
  visible,
  isSubscribing,
  onClose,
  onSubmit,
}: NotificationModalProps) => {
  const title = isSubscribing ? 'Activar notificación' : 'Desactivar notificación';
  const openPreferences = () => {
    onClose();
    openFlow('Profile');
  };
  return (
    <BottomSheetModal isVisible={visible} handleClose={onClose} title={title} showCloseButton>
      <View style={styles.content}>
        <BellPicture isActive={isSubscribing} />
        {isSubscribing ? (
          <Text category="b2" style={styles.text}>
            {
              '¿Deseas que Corvessa te notifique\ncuando esté disponible?\n\nTe notificaremos cuando el producto esté disponible. '
            }
            <Text category="b11" role="link" style={styles.link} onPress={openPreferences}>
              {'Configura tus notificaciones si\nasí lo deseas'}
            </Text>
          </Text>
        ) : (
          <Text category="b2" style={styles.text}>
            {
              '¿Deseas desactivar esta notificación creada?\n\nAl desactivar, ya no te notificaremos cuando este producto esté disponible'
            }
          </Text>
        )}
        <Button size="large" style={styles.button} onPress={onSubmit}>
          {title}
        </Button>
      </View>
    </BottomSheetModal>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetBody, alignItems: 'center', gap: 20 },
  text: { textAlign: 'center' },
  link: { ...Fonts.BOLD, color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
  button: { alignSelf: 'stretch' },
});
