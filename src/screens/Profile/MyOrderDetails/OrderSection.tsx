import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';

interface OrderSectionProps {
  title: string;
  /** Beside the title. */
  accessory?: ReactNode;
  children?: ReactNode;
}

/** A part of the order's page under its heading. */
export const OrderSection = ({ title, accessory, children }: OrderSectionProps) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <Text category="b4" role="heading" style={styles.title}>
        {title}
      </Text>
      {accessory}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
});
