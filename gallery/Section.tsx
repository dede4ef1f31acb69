import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text category="b7" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingBottom: 32, gap: 12 },
  title: { color: Colors.GRAY_800 },
});
