import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { TextLink } from '@/components/kit/TextLink/TextLink';
import { COURIER_PHONE } from '@/config/buildSettings';
import { DEVOLUTION_GUIDE_SLUG } from '@/config/constants';
import { DEVOLUTION_GUIDE_URL, EXTRANET_REDPACK_URL, REDPACK_URL } from '@/config/links';
import { openInShop } from '@/routes/places';
import { Colors } from '@/theme/colors';
import { openLink } from '@/utils/links';
import { useSheet } from '@/utils/useSheet';
import { BulletItem } from './BulletItem';
import { ReturnsInfoModal } from './ReturnsInfoModal';

/** How to send something back. */
export const MyReturnsScreen = () => {
  const conditions = useSheet();
  return (
    <Screen contentStyle={styles.content}>
      <Text category="b8">
        Si quieres devolver un pedido realizado en tienda o en línea, puedes comprar una guía de
        devolución.{'\n\n'}Para mejor manejo de tu devolución, descarga{' '}
        <TextLink
          label="aquí"
          category="b4"
          testID="devolutionGuideID"
          onPress={() => void openLink(DEVOLUTION_GUIDE_URL)}
        />{' '}
        un formato con la información de tu devolución y agrégalo en tu paquete.
      </Text>
      <View style={styles.courier}>
        <BulletItem
          text={
            <Text category="b6" style={styles.bullet}>
              Entrega tu paquete en cualquier sucursal de Redpack. Encuentra{' '}
              <Here url={REDPACK_URL} /> la sucursal más cercana
            </Text>
          }
        />
        <BulletItem
          containerStyle={styles.pickup}
          text={
            <Text category="b6" style={styles.bullet}>
              Llama a Redpack al {COURIER_PHONE} y solicita la recolección en tu domicilio, también
              puedes solicitarla <Here url={EXTRANET_REDPACK_URL} />
            </Text>
          }
        />
      </View>
      <Text category="b8">
        Si tienes cualquier duda, visita nuestra{' '}
        <TextLink
          role="button"
          label="política de cambios y devoluciones"
          category="b4"
          testID="policiesID"
          onPress={conditions.open}
        />{' '}
        y lee la siguiente información.
      </Text>
      <Button
        size="large"
        testID="devolutionGuideButtonID"
        style={styles.button}
        onPress={() => openInShop('Home', 'Product', { urlKey: DEVOLUTION_GUIDE_SLUG })}
      >
        Comprar nueva guía
      </Button>
      <ReturnsInfoModal isVisible={conditions.isOpen} toggleModal={conditions.close} />
    </Screen>
  );
};

const Here = ({ url }: { url: string }) => (
  <TextLink label="aquí" category="b11" onPress={() => void openLink(url)} />
);

const styles = StyleSheet.create({
  content: { paddingTop: 32 },
  courier: {
    marginVertical: 24,
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.GRAY_600,
    borderRadius: 8,
    backgroundColor: Colors.GRAY_200,
  },
  bullet: { lineHeight: 20, color: Colors.GRAY_800 },
  pickup: { marginVertical: 8 },
  button: { marginTop: 32 },
});
