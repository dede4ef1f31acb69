import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Balance } from '@/assets/icons/Balance';
import { CardThin } from '@/assets/icons/CardThin';
import { CredentialThin } from '@/assets/icons/CredentialThin';
import type { Icon } from '@/assets/icons/drawing';
import { Orders } from '@/assets/icons/Orders';
import { Returns } from '@/assets/icons/Returns';
import { TruckThin } from '@/assets/icons/TruckThin';
import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import { Routes } from '@/routes/routes';
import { selectUserIsSocia, selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';
import { ProfileShortcutButton } from './ProfileShortcutButton';

const shortcuts = {
  orders: {
    text: 'Mis pedidos y apartados',
    icon: Orders,
    route: Routes.MyOrders,
    testID: 'misPedidosOptionID',
  },
  addresses: {
    text: 'Direcciones de envío',
    icon: TruckThin,
    route: Routes.ShippingAddresses,
    testID: 'ShippingAddressesID',
  },
  credential: {
    text: 'Credencial de soci@',
    icon: CredentialThin,
    route: Routes.MyCredential,
    testID: 'credentialOptionID',
  },
  returns: {
    text: 'Mis devoluciones',
    icon: Returns,
    route: Routes.MyReturns,
    testID: 'MyReturnsID',
  },
  credit: { text: 'Finavel', icon: CardThin, route: Routes.Finavel, testID: 'finavelOptionID' },
  balance: { text: 'Mi Saldo', icon: Balance, route: Routes.MyBalance, testID: 'saldosOptionID' },
} as const satisfies Record<string, { text: string; icon: Icon; route: string; testID: string }>;

type Shortcut = (typeof shortcuts)[keyof typeof shortcuts];

interface ProfileHeaderProps {
  open: (route: Shortcut['route']) => void;
}

/** Who she is, and what she comes for most. */
export const ProfileHeader = ({ open }: ProfileHeaderProps) => {
  const isSocia = useSelector(selectUserIsSocia);
  const firstName = useSelector(selectUserPersonalData)?.firstName;
  const hasBalanceAndCredit = useRemoteValue(remoteConfigs.balanceFinavelFlag) && isSocia;

  const tile = ({ text, icon: Icon, route, testID }: Shortcut, type?: 'horizontal') => (
    <ProfileShortcutButton
      key={testID}
      text={text}
      icon={<Icon width={30} height={30} color={Colors.BRAND_BLUE_400} />}
      type={type}
      testID={testID}
      onPress={() => open(route)}
    />
  );
  return (
    <LinearGradient
      colors={[Colors.BRAND_BLUE_500, Colors.BRAND_PINK_500]}
      testID="profileMenuID"
      style={styles.header}
    >
      {Boolean(firstName) && (
        <Text category="t0" role="heading" style={styles.greeting}>
          Hola,{' '}
          <Text category="t2" style={styles.greeting}>
            {firstName}
          </Text>
        </Text>
      )}
      <View style={styles.row}>
        {tile(shortcuts.orders)}
        {tile(shortcuts.addresses)}
        {tile(isSocia ? shortcuts.credential : shortcuts.returns)}
      </View>
      {hasBalanceAndCredit && (
        <View style={styles.row}>
          {tile(shortcuts.credit, 'horizontal')}
          {tile(shortcuts.balance, 'horizontal')}
        </View>
      )}
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  header: { gap: 12, paddingTop: 20, paddingBottom: 40, paddingHorizontal: 16 },
  greeting: { color: Colors.WHITE },
  row: { flexDirection: 'row', gap: 8 },
});
