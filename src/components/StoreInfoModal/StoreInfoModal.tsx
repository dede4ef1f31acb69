import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Phone } from '@/assets/icons/Phone';
import { Pin } from '@/assets/icons/Pin';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { StoreMap } from '@/components/StoreMap/StoreMap';
import { getStoreTitle } from '@/domain/store';
import { Colors } from '@/theme/colors';

interface StoreInfoModalProps {
  isVisible: boolean;
  onDismiss: () => void;
  onSelect: () => void;
  store: { name: string; address: string; phone: string; coords: { lat: number; lng: number } };
}

/** One store: where it is, how to reach it, and the way to choose it. */
export const StoreInfoModal = ({
  isVisible,
  onDismiss,
  onSelect,
  store: { name, address, phone, coords },
}: StoreInfoModalProps) => (
  <BottomSheetModal
    title={getStoreTitle(name)}
    isVisible={isVisible}
    handleClose={onDismiss}
    swipeDirection={null}
    showCloseButton
    fullScreen
  >
    <StoreMap coords={coords} accessibilityLabel={`Mapa de la tienda ${name}`} style={styles.map} />
    <View style={styles.details}>
      <Detail icon={<Phone width={18} height={18} />} label="Número de teléfono" value={phone} />
      <Detail
        icon={<Pin width={18} height={18} color={Colors.BRAND_PINK_500} />}
        label="Dirección"
        value={address}
      />
      <Button size="large" onPress={onSelect}>
        Seleccione esta tienda
      </Button>
    </View>
  </BottomSheetModal>
);

interface DetailProps {
  icon: ReactNode;
  label: string;
  value: string;
}

const Detail = ({ icon, label, value }: DetailProps) => (
  <View style={styles.detail}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.texts}>
      <Text category="b1">{label}</Text>
      <Text category="b5" style={styles.value}>
        {value}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  map: { flex: 1, backgroundColor: Colors.GRAY_300 },
  details: { gap: 16, padding: 16 },
  detail: { flexDirection: 'row', gap: 12 },
  icon: { paddingTop: 2 },
  texts: { flex: 1, gap: 2 },
  value: { color: Colors.GRAY_800 },
});
