import { StyleSheet, View } from 'react-native';
import { Exclamation } from '@/assets/icons/Exclamation';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { useAppReturn } from '@/utils/useAppReturn';
import { ConfirmationTemplate } from './ConfirmationTemplate';
import { MyOrdersLink } from './MyOrdersLink';

/**
 * Nobody knows, so nobody says that it worked, or invites her to order again. By the time she comes back,
 * she may have a connection.
 */
export const OrderUnknown = ({ onRetry }: { onRetry: () => void }) => {
  useAppReturn(onRetry);
  return (
    <ConfirmationTemplate
      icon={<Warning />}
      title="No pudimos consultar tu pedido"
      firstBody={
        <Text category="b5" style={styles.text}>
          Es posible que ya esté registrado. Antes de volver a comprar, búscalo en <MyOrdersLink />
        </Text>
      }
      buttonLabel="Consultar de nuevo"
      onPress={onRetry}
    />
  );
};

export const Warning = () => (
  <View style={styles.warning}>
    <Exclamation width={32} height={32} />
  </View>
);

const styles = StyleSheet.create({
  text: { textAlign: 'center', color: Colors.GRAY_800 },
  warning: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: Colors.BRAND_RED_300,
  },
});
