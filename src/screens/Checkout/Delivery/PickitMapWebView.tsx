import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';
import { showToastError } from '@/utils/toast';

interface PickitMapWebViewProps {
  /** The page of the pickup-point service for this bag. */
  htmlSource: string;
  onClose: () => void;
}

const copy = {
  copy: 'Ahora podrás retirar tus compras Corvessa cuando y donde gustes en ',
  copyBold:
    'establecimientos ubicados en Ciudad de México a los que puedes enviar tus compras y guardar tus paquetes ',
  copyend: 'para que vayas a retirarlos cuando puedas.',
  subtitle: 'Coloca tu domicilio en el buscador del recuadro y selecciona tu punto más cercano.',
};

/** Where she chooses a pickup point. Which one it was, the backend tells afterwards. */
export const PickitMapWebView = ({ htmlSource, onClose }: PickitMapWebViewProps) => {
  const { height } = useWindowDimensions();
  const name = useRemoteValue(remoteConfigs.pickitServiceName)?.plural ?? '';
  return (
    <View style={styles.place}>
      <Text category="h5" role="heading">
        {name}
      </Text>
      <Text category="p1" style={styles.text}>
        {copy.copy}
        <Text category="s1" style={styles.text}>
          {copy.copyBold}
        </Text>
        {copy.copyend}
      </Text>
      <Text category="s1" style={[styles.text, styles.instruction]}>
        {copy.subtitle}
      </Text>
      {/* The map takes every drag: beside it there is always something to scroll the page by. */}
      <View style={{ height: 0.6 * height }}>
        <EmbeddedPage
          url={htmlSource}
          title={name}
          allowsLocation
          // The service says in several ways that its page is done.
          onMessage={(text) => text.includes('close') && onClose()}
          onFail={() => {
            // She may have left the app, which ended the page.
            showToastError('No pudimos abrir el mapa. Elige de nuevo tu punto de entrega.');
            onClose();
          }}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { gap: 12 },
  text: { fontSize: 16, lineHeight: 24 },
  instruction: { fontWeight: '900', color: Colors.BRAND_PINK_600 },
});
