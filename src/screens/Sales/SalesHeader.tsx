import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CursorClick } from '@/assets/icons/CursorClick';
import { HeaderSale } from '@/assets/icons/HeaderSale';
import { BadgeCircle } from '@/components/kit/BadgeCircle/BadgeCircle';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { remoteConfigs } from '@/config/remoteConfig';
import { useHasPendingOrders } from '@/screens/WebStore/useHasPendingOrders';
import {
  selectSociaStoreData,
  selectSociaStoreDataLoading,
} from '@/state/sociaStore/sociaStoreSelectors';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';

interface SalesHeaderProps {
  /** Nobody knows whether she has a store: it could not be read. */
  isStoreUnknown: boolean;
  onOpenStore: () => void;
  onOpenRejected: () => void;
}

/** What brings her money next, one touch away: her store, or products that others sent back. */
export const SalesHeader = (props: SalesHeaderProps) => (
  <LinearGradient
    colors={[Colors.BRAND_BLUE_500, Colors.BRAND_PINK_500]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={styles.header}
  >
    <View style={styles.left}>
      <Text category="t2" role="heading" style={styles.title}>
        Vender
      </Text>
      <HeaderButton {...props} />
    </View>
    <View aria-hidden>
      <HeaderSale />
    </View>
  </LinearGradient>
);

const HeaderButton = ({ isStoreUnknown, onOpenStore, onOpenRejected }: SalesHeaderProps) => {
  const isRejectedOn = useRemoteValue(remoteConfigs.negadosFlag);
  const store = useSelector(selectSociaStoreData);
  const isLoading = useSelector(selectSociaStoreDataLoading);
  const hasPendingOrders = useHasPendingOrders();

  if (isRejectedOn) {
    return (
      <Touchable role="button" style={styles.button} onPress={onOpenRejected}>
        <CursorClick size={40} />
        <Text category="b5" style={styles.label}>
          Productos Negados
        </Text>
      </Touchable>
    );
  }
  if (isLoading) {
    return (
      <Skeleton>
        <Bone width={190} height={60} borderRadius={8} />
      </Skeleton>
    );
  }
  return (
    <Touchable role="button" style={styles.button} onPress={onOpenStore}>
      <CursorClick size={40} />
      <View style={styles.label}>
        <Text category="b5">Mi tienda personalizada</Text>
        {!store && !isStoreUnknown && (
          <Text category="b12" style={styles.pill}>
            Actívala aquí
          </Text>
        )}
      </View>
      {hasPendingOrders && <BadgeCircle style={styles.badge} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 20,
    paddingBottom: 44,
  },
  // On small phones the button covers a part of the picture.
  left: { zIndex: 1, flexShrink: 1, gap: 12 },
  title: { fontSize: 28, lineHeight: 34, color: Colors.WHITE },
  button: {
    width: 190,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.2)',
  },
  label: { flex: 1, alignItems: 'flex-start', gap: 4 },
  pill: {
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    color: Colors.WHITE,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  badge: { position: 'absolute', top: -5, right: -5, borderWidth: 2, borderColor: Colors.WHITE },
});
