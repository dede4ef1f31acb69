import { StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import type { OnboardingPackage } from '@/domain/onboarding';
import { Colors } from '@/theme/colors';

/** On paper, or on the phone. */
export const PackageType = ({ type }: Pick<OnboardingPackage, 'type'>) => (
  <Text category="b13" style={[styles.tag, type === 'IMPRESO' && styles.printed]}>
    {type}
  </Text>
);

const styles = StyleSheet.create({
  tag: {
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    color: Colors.WHITE,
    backgroundColor: Colors.BRAND_BLUE_500,
  },
  printed: { backgroundColor: Colors.TEXT_BLACK_500 },
});
