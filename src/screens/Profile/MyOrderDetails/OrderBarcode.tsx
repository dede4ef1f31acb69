import { View } from 'react-native';
import { Info } from '@/assets/icons/Info';
import { Barcode } from '@/components/kit/Barcode/Barcode';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Text } from '@/components/kit/Text/Text';
import { BarcodeInfoModal } from '@/screens/Profile/BarcodeInfoModal/BarcodeInfoModal';
import { BarcodeStyles } from '@/screens/Profile/BarcodeInfoModal/barcodeStyles';
import { Colors } from '@/theme/colors';
import { useSheet } from '@/utils/useSheet';

/** What a store reads when she brings the order's goods back. */
export const OrderBarcode = ({ receiptId }: { receiptId: string }) => {
  const help = useSheet();
  return (
    <View>
      <Text category="b10" role="heading" style={BarcodeStyles.title}>
        Devolución en Tienda
      </Text>
      <View style={BarcodeStyles.row}>
        <Barcode value={receiptId} />
        <IconButton
          label="Para qué sirve el código de barras"
          style={BarcodeStyles.icon}
          onPress={help.open}
        >
          <Info width={24} height={24} color={Colors.BRAND_BLUE_500} />
        </IconButton>
      </View>
      {help.isOpen && <BarcodeInfoModal onClose={help.close} />}
    </View>
  );
};
