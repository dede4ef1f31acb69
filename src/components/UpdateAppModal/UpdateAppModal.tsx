import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Modal } from '@/components/kit/Modal/Modal';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';
import { getStoreURL } from '@/utils/appUpdate';
import { openLink } from '@/utils/links';
import { showToast } from '@/utils/toast';

interface UpdateAppModalProps {
  visible: boolean;
  /** It can't be put off. */
  isForceUpdate: boolean;
}

const TITLE = 'Nueva versión disponible';

/** Until the next start, also when Android makes the app's window anew. */
let wasPutOff = false;

export const UpdateAppModal = ({ visible, isForceUpdate }: UpdateAppModalProps) => {
  const [isPutOff, setPutOff] = useState(wasPutOff);
  const putOff = () => {
    wasPutOff = true;
    setPutOff(true);
  };

  return (
    <Modal visible={visible && (isForceUpdate || !isPutOff)} accessibilityLabel={TITLE}>
      <Text category="t2" role="heading" style={styles.title}>
        {TITLE}
      </Text>
      <Text category="b3" style={styles.message}>
        {isForceUpdate
          ? 'Hay una nueva versión disponible. La actualización es requerida para continuar usando la aplicación.'
          : 'Hay una nueva versión disponible.\n¿Quieres actualizar ahora?'}
      </Text>
      <Action label="Actualizar" color={Colors.BRAND_PINK_500} onPress={openStore} />
      {!isForceUpdate && <Action label="Ahora no" color={Colors.GRAY_800} onPress={putOff} />}
    </Modal>
  );
};

const openStore = async () => {
  if (await openLink(getStoreURL())) return;
  const text1 = 'No pudimos abrir la tienda de apps. Ábrela en tu teléfono y busca Corvessa.';
  showToast({ type: 'error', text1, isLong: true });
};

interface ActionProps {
  label: string;
  color: string;
  onPress: () => void;
}

const Action = ({ label, color, onPress }: ActionProps) => (
  <Touchable role="button" hitSlop={10} style={styles.action} onPress={onPress}>
    <Text category="t2" style={{ color }}>
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  title: { marginBottom: 5, textAlign: 'center' },
  message: { textAlign: 'center' },
  action: { alignSelf: 'flex-end', marginTop: 30 },
});
