import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { CarouselView } from '@/components/kit/CarouselView/CarouselView';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { cloudinaryUrl } from '@/config/buildSettings';
import type { EventTab } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';
import { COLUMN_WIDTH, column } from '@/theme/surfaces';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { openContentLink } from '@/utils/links';
import { useDimentions } from '@/utils/useDimentions';
import {
  RallyBasket,
  RallyBoot,
  RallyCoat,
  RallyCup,
  RallyProgressBar,
  RallySeparatorLeft,
  RallySeparatorRight,
  RallyShoe,
  RallyStore,
  RallyTabCircle,
  RallyWomansClothes,
} from './eventPictures';

/** Explains the contest: who takes part, how to win, and what. */
export const CustomContent = ({ tab: { content } }: { tab: EventTab }) => {
  const width = Math.min(useDimentions().width, COLUMN_WIDTH);
  const { image_url, carousel = [], call_to_action } = content ?? {};
  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      {image_url && (
        <View style={styles.picture}>
          <Picture uri={`${cloudinaryUrl}${image_url}`} fit="cover" />
        </View>
      )}

      <View style={styles.centre}>
        <RallyCup width={55} height={62} />
        <Text category="b4">SI ESTÁS LEYENDO ESTO...</Text>
        <Text category="t1" role="heading" style={styles.pink}>
          ¡FELICITACIONES!
        </Text>
        <Text category="b3">ya estás participando</Text>
      </View>

      <Chapter picture={<RallyStore width={125} />} title={'¿QUIENES\nPARTICIPAN?'}>
        <Text category="b2">{'Todas las socias y socios\nde las tiendas:'}</Text>
        <Highlight text="Centro Histórico, Ecatepec, Iztapalapa y Tlalnepantla" />
      </Chapter>
      <View style={styles.right}>
        <RallySeparatorRight width={120} />
      </View>

      <Chapter picture={<RallyBasket width={125} />} title={'¿CÓMO PUEDO\nGANAR?'}>
        <Text category="b2">
          Ingresa a la sección en la parte superior llamada “ Mi meta asignada”. Puedes ganar si
          eres de los participantes que superen su meta asignada.
        </Text>
      </Chapter>
      <View style={styles.centre}>
        <RallyTabCircle width={212} />
      </View>
      <View style={styles.right}>
        <Highlight text={'Pulsa la opción\nen la parte superior'} />
      </View>
      <RallySeparatorLeft width={120} />

      <View style={styles.centre}>
        <RallyShoe width={180} />
        <Text category="t2" role="heading" style={styles.title}>
          Vende más que los demás
        </Text>
      </View>
      <View style={styles.example}>
        <Highlight text={'Ejemplo de\nuna meta:'} />
        <RallyCoat width={65} />
      </View>
      <RallyProgressBar width={width - 32} />
      <View style={styles.clothes}>
        <RallyWomansClothes width={100} />
        <RallyBoot width={100} />
      </View>
      <Text category="b2">
        En la barra podrás ver tu progreso, el total de tus ventas y lo más importante...¡Lo cerca
        que estás de la META!
      </Text>
      <View style={styles.right}>
        <RallySeparatorRight width={120} />
      </View>

      <Chapter picture={<RallyStore width={125} />} title="¿CUALES SON LOS PREMIOS?">
        <Text category="b2">{'Pantallas, teléfonos celulares y\nelectrodomésticos'}</Text>
      </Chapter>
      {carousel.length > 0 && (
        <CarouselView
          data={carousel}
          width={width - 32}
          height={width}
          loop
          autoPlay
          accessibilityLabel="Premios"
          renderItem={({ item }) => (
            <View style={styles.slide}>
              <Picture uri={item} />
            </View>
          )}
        />
      )}

      {call_to_action && (
        <>
          <Text category="b2" style={styles.title}>
            {'Para finalizar, estos son los términos y\ncondiciones del Rally'}
          </Text>
          <Button size="large" onPress={() => void openContentLink(call_to_action.url)}>
            {call_to_action.text}
          </Button>
        </>
      )}
    </CustomScrollView>
  );
};

interface ChapterProps {
  picture: ReactNode;
  title: string;
  children: ReactNode;
}

const Chapter = ({ picture, title, children }: ChapterProps) => (
  <View style={styles.chapter}>
    {picture}
    <Text category="t2" role="heading">
      {title}
    </Text>
    {children}
  </View>
);

const Highlight = ({ text }: { text: string }) => (
  <Text category="b4" style={styles.highlight}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  content: { ...column, gap: 20, padding: 16, paddingBottom: FLOATING_HEIGHT },
  picture: {
    width: '100%',
    aspectRatio: 1.75,
    borderRadius: 8,
    overflow: 'hidden',
  },
  centre: { alignItems: 'center', gap: 6 },
  right: { alignItems: 'flex-end' },
  pink: { color: Colors.BRAND_PINK_500 },
  title: { textAlign: 'center' },
  chapter: { alignItems: 'flex-start', gap: 8 },
  highlight: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 8,
    overflow: 'hidden',
    color: Colors.BRAND_PINK_700,
    backgroundColor: Colors.BRAND_PINK_300_TRANSPARENT_20,
  },
  example: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  clothes: { flexDirection: 'row', justifyContent: 'space-around' },
  slide: { width: '90%', height: '90%', margin: '5%' },
});
