import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DownloadCircleIcon } from '@/assets/icons/DownloadCircleIcon';
import { BannerBlock } from '@/components/BannerBlock/BannerBlock';
import { KnowYourAppModal } from '@/components/KnowYourAppModal/KnowYourAppModal';
import { Button } from '@/components/kit/Button/Button';
import { Carousel } from '@/components/kit/Carousel/Carousel';
import { DownloadProgress } from '@/components/kit/DownloadProgress/DownloadProgress';
import { GuidedTour } from '@/components/kit/GuidedTour/GuidedTour';
import { Picture } from '@/components/kit/Picture/Picture';
import { SearchBar } from '@/components/kit/SearchBar/SearchBar';
import { ShareOption } from '@/components/kit/ShareOption/ShareOption';
import { Text } from '@/components/kit/Text/Text';
import { ZoomableView } from '@/components/kit/ZoomableView/ZoomableView';
import { SliderBlock } from '@/components/SliderBlock/SliderBlock';
import { CATALOG_IMAGE_URL } from '@/config/links';
import { Colors } from '@/theme/colors';
import { Section } from './Section';

const video = '/video/upload/guia-app/entrar.mp4';

const slide = (name: string, mobile_video?: string) => ({
  mobile_image: `/contenido/${name}.jpg`,
  mobile_video,
  link: name,
  customer_segment: null,
});

const steps = ['Elige un producto', 'Agrégalo a tu bolsa', 'Paga como prefieras'].map(
  (text, index) => ({
    title: `Paso ${index + 1}`,
    text,
    spot: { right: 20 + 100 * index, bottom: 40, size: 80 },
  }),
);

const Tour = () => {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button appearance="outline" onPress={() => setOpen(true)}>
        Empezar recorrido
      </Button>
      {isOpen && <GuidedTour steps={steps} onEnd={() => setOpen(false)} />}
    </>
  );
};

/** What the shop's editors fill, on home and on landing pages. */
export const Content = () => {
  const [pressed, setPressed] = useState('');
  const press = (link: string, number: number) => setPressed(`${link} (${number})`);
  return (
    <>
      <Carousel
        height={120}
        items={['Gana dinero', 'Tus propios horarios', 'Sin inversión'].map((text) => (
          <View key={text} style={styles.slide}>
            <Text category="t2">{text}</Text>
          </View>
        ))}
      />
      <SliderBlock
        blockSlider={{
          section: { title: 'SliderBlock' },
          visible_items: 2,
          items: [slide('tenis-promo'), slide('mezclilla-promo'), slide('joyeria-promo')],
        }}
        onPress={press}
      />
      <SliderBlock
        blockSlider={{ visible_items: 1, items: [slide('', video), slide('tenis-cuadro')] }}
        onPress={press}
      />
      <Section title={`BannerBlock ${pressed}`}>
        <BannerBlock image="/contenido/tenis-banner.jpg" onPress={() => setPressed('banner')} />
        <BannerBlock video={video} onPress={() => {}} />
      </Section>
      <Section title="SearchBar, ShareOption, DownloadProgress">
        <SearchBar placeholder="Buscar por nombre" showCleanButton />
        <ShareOption icon={<DownloadCircleIcon />} label="Descargar PDF" onPress={() => {}}>
          <DownloadProgress progress={42} onCancel={() => {}} />
        </ShareOption>
      </Section>
      <Section title="ZoomableView">
        <ZoomableView width={300} height={400}>
          <Picture uri={`${CATALOG_IMAGE_URL}calzado-dama_1.jpg`} isZoomable />
        </ZoomableView>
      </Section>
      <Section title="KnowYourAppModal, GuidedTour">
        <KnowYourAppModal />
        <Tour />
      </Section>
    </>
  );
};

const styles = StyleSheet.create({
  slide: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.BRAND_BLUE_100,
  },
});
