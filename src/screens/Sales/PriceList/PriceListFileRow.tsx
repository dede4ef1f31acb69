import { StyleSheet, View } from 'react-native';
import { Download } from '@/assets/icons/Download';
import { DownloadProgress } from '@/components/kit/DownloadProgress/DownloadProgress';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { PriceListFile } from '@/services/priceListService';
import { Colors } from '@/theme/colors';
import { useDownload } from '@/utils/useDownload';

/**
 * A press saves the file and shows it. All stores call their lists the same, so the saved file bears
 * the store's name as well: she can tell them apart, and none takes the place of another.
 */
export const PriceListFileRow = ({ name, url, store }: PriceListFile & { store: string }) => {
  const { downloading, progress, handleDownload, cancel } = useDownload('open');
  const file = `${name}.pdf`;
  return (
    <View style={styles.row}>
      <Touchable
        role="button"
        aria-label={`Descargar ${file}`}
        disabled={downloading}
        style={styles.file}
        onPress={() => void handleDownload({ name: `${name} ${store}.pdf`, downloadUrl: url })}
      >
        <Text category="b2" style={styles.name}>
          {file}
        </Text>
        {!downloading && <Download width={16} height={16} color={Colors.BRAND_BLUE_500} />}
      </Touchable>
      {downloading && <DownloadProgress progress={progress} onCancel={cancel} />}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_300,
  },
  file: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
  },
  name: { flexShrink: 1, color: Colors.BRAND_BLUE_500 },
});
