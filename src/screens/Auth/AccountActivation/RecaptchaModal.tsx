import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { Overlay } from '@/components/kit/Overlay/Overlay';
import { WEB_URL } from '@/config/buildSettings';
import { TRY_LATER_MESSAGE } from '@/services/connection';
import { Colors } from '@/theme/colors';
import { showToastError } from '@/utils/toast';
import { FAILED, PASSED, recaptchaPage } from './recaptchaPage';

interface RecaptchaModalProps {
  onSubmit: () => void;
  onClose: () => void;
}

/** Makes sure that no machine tries the answers out. */
export const RecaptchaModal = ({ onSubmit, onClose }: RecaptchaModalProps) => {
  const fail = () => {
    showToastError(TRY_LATER_MESSAGE);
    onClose();
  };
  return (
    <Overlay fades accessibilityLabel="Verificación de seguridad" onClose={onClose}>
      <View style={styles.ground}>
        <View style={styles.page}>
          <EmbeddedPage
            html={recaptchaPage}
            baseUrl={`https://${WEB_URL}`}
            title="Verificación de seguridad"
            onMessage={(news) => {
              if (news === PASSED) onSubmit();
              if (news === FAILED) fail();
            }}
            onFail={fail}
          />
        </View>
        <CloseButton iconSize={20} color={Colors.WHITE} style={styles.close} onPress={onClose} />
      </View>
    </Overlay>
  );
};

const styles = StyleSheet.create({
  ground: {
    flex: 1,
    alignItems: 'center',
    paddingTop: 140,
    paddingBottom: 40,
    paddingHorizontal: 16,
    backgroundColor: Colors.BLACK_TRANSPARENT_50,
  },
  // Room for the pictures that it may ask about.
  page: {
    flex: 1,
    width: '100%',
    maxWidth: 420,
    maxHeight: 600,
    borderRadius: 8,
    overflow: 'hidden',
  },
  close: { position: 'absolute', top: 100, right: 20 },
});
