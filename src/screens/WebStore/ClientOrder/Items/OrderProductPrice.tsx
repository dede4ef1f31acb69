import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import type { CustomCartItem } from '@/domain/clientOrders';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';

interface OrderProductPriceProps {
  /** What the client pays for one at once. */
  price: number;
  /** What the member pays for one. */
  basePrice: number;
  installment?: CustomCartItem['installment'];
  isCash?: boolean;
}

/** What one piece costs the member and her client. */
export const OrderProductPrice = ({
  price,
  basePrice,
  installment,
  isCash = true,
}: OrderProductPriceProps) => (
  <View style={styles.column}>
    <Price label="Precio Soci@" amount={basePrice} />
    {isCash || !installment ? (
      <Price title="Precio cliente" label="Contado" amount={price} />
    ) : (
      <>
        <Price title="Precio Cliente" label="Enganche" amount={installment.downpayment} />
        <Price
          label={`${installment.installment_weeks}x pagos`}
          amount={installment.weekly_payments}
        />
      </>
    )}
  </View>
);

interface PriceProps {
  title?: string;
  label: string;
  amount: number;
}

const Price = ({ title, label, amount }: PriceProps) => (
  <>
    {title && (
      <Text category="b15" style={[styles.label, styles.title]}>
        {title}
      </Text>
    )}
    <Text category="b15" style={styles.label}>
      {label}
    </Text>
    <Text category="b9">{formatPrice(amount, false, true)}</Text>
  </>
);

const styles = StyleSheet.create({
  column: { alignItems: 'flex-end' },
  label: { color: Colors.GRAY_800 },
  title: { marginTop: 8 },
});
