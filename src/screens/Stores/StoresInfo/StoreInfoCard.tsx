import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Clock } from '@/assets/icons/Clock';
import { Phone } from '@/assets/icons/Phone';
import { PinV2 } from '@/assets/icons/PinV2';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { cloudinaryUrl } from '@/config/buildSettings';
import { getStoreTitle, type Store } from '@/domain/store';
import { Colors } from '@/theme/colors';
import { callPhoneNumber } from '@/utils/links';

interface StoreInfoCardProps {
  store: Store;
  /** "secondary" stands below a header with the store's name. */
  variant?: 'main' | 'secondary';
  testID?: string;
}

/** When a store is open, how to call it, and where it is. */
export const StoreInfoCard = ({
  store: { name, schedule, telephone, address, image_url },
  variant = 'main',
  testID,
}: StoreInfoCardProps) => (
  <View testID={testID}>
    <View testID="store-image" style={styles.picture}>
      <Picture uri={`${cloudinaryUrl}${image_url}`} fit="cover" />
    </View>
    <View style={[styles.texts, variant === 'main' && styles.inset]}>
      {variant === 'main' && (
        <Text category="t2" role="heading" selectable testID="store-title">
          {getStoreTitle(name)}
        </Text>
      )}
      <View testID="row-info" style={styles.row}>
        {Boolean(schedule) && (
          <View style={styles.half}>
            <Detail
              icon={<Clock width={18} height={18} color={Colors.BRAND_PINK_500} />}
              label="Horarios"
              value={schedule}
            />
          </View>
        )}
        {Boolean(telephone) && (
          <Touchable
            role="button"
            aria-label={`Llamar a la tienda ${name}, ${telephone}`}
            testID="phone-section-pressable-test-ID"
            style={styles.half}
            onPress={() => void callPhoneNumber(telephone)}
          >
            <Detail
              icon={<Phone width={18} height={18} />}
              label="Número de teléfono"
              value={telephone}
            />
          </Touchable>
        )}
      </View>
      <View testID="address-info">
        <Detail
          icon={<PinV2 width={18} height={18} color={Colors.BRAND_PINK_500} />}
          label="Dirección"
          value={address}
        />
      </View>
    </View>
  </View>
);

const Detail = ({ icon, label, value }: { icon: ReactNode; label: string; value: string }) => (
  <View style={styles.detail}>
    <View style={styles.label}>
      {icon}
      <Text category="b9" style={styles.labelText}>
        {label}
      </Text>
    </View>
    <Text category="b5" selectable style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  picture: { height: 220, overflow: 'hidden' },
  texts: { gap: 20, paddingTop: 12, paddingBottom: 20 },
  inset: { paddingHorizontal: 16, paddingTop: 20 },
  row: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  detail: { gap: 4 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  labelText: { flexShrink: 1 },
  value: { color: Colors.GRAY_800 },
});
