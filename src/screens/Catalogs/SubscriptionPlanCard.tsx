import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';

interface SubscriptionPlanCardProps {
  title: string;
  description: string;
  /** Of the cheapest one, in pesos. */
  price?: number | null;
  onSubscriptionPress: () => void;
  filled?: boolean;
  /** Marks the plan that saves most. */
  showBadged?: boolean;
  disabled?: boolean;
}

export const SubscriptionPlanCard = ({
  title,
  description,
  price,
  onSubscriptionPress,
  filled = false,
  showBadged = false,
  disabled = false,
}: SubscriptionPlanCardProps) => (
  <View style={[styles.card, showBadged && styles.best]}>
    <Text category="b4">{title}</Text>
    <View style={styles.row}>
      <Text category="b12" style={styles.description}>
        {description}
      </Text>
      {Boolean(price) && (
        <View>
          <Text category="b12">desde:</Text>
          <Text category="b4">{`$${price}`}</Text>
        </View>
      )}
    </View>
    <Button
      appearance={filled ? 'filled' : 'filled-inv'}
      size="large"
      disabled={disabled}
      // Both cards say the same on their buttons.
      aria-label={`Iniciar suscripción: ${title}`}
      testID="keepBuyingButtonTestID"
      onPress={onSubscriptionPress}
    >
      Iniciar suscripción
    </Button>
    {showBadged && (
      <Text category="b7" style={styles.badge}>
        SUPER AHORRO
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { ...card, gap: 12, padding: 16 },
  best: { marginTop: 8, borderColor: Colors.BRAND_PINK_500 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  description: { flex: 1 },
  badge: {
    position: 'absolute',
    top: -11,
    right: 12,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 11,
    overflow: 'hidden',
    color: Colors.WHITE,
    backgroundColor: Colors.BRAND_PINK_500,
  },
});
