import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BagWithBackgroundCircle } from '@/assets/icons/BagWithBackgroundCircle';
import { DownloadCircleIcon } from '@/assets/icons/DownloadCircleIcon';
import { Gift } from '@/assets/icons/Gift';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

const SIZE = 26;

/** What the signs on the covers mean. */
export const InfoIcons = () => (
  <View style={styles.legend}>
    <Row
      icon={<BagWithBackgroundCircle width={SIZE} height={SIZE} />}
      text="Comprar catálogo físico"
    />
    <Row
      icon={
        <DownloadCircleIcon width={SIZE} height={SIZE} backgroundColor={Colors.BRAND_PINK_500} />
      }
      text="Descargar catálogo sin precios"
    />
    <Row icon={<Gift size={SIZE} />} text="Personalizar catálogo" strongText=" GRATIS" />
  </View>
);

interface RowProps {
  icon: ReactNode;
  text: string;
  strongText?: string;
}

const Row = ({ icon, text, strongText }: RowProps) => (
  <View style={styles.row}>
    {icon}
    <Text category="b12">
      {text}
      <Text category="s1">{strongText}</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  legend: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
