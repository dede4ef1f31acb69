import { useEffect } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { cloudinaryUrl } from '@/config/buildSettings';
import { imageThumbnailSize, sliderImageSize } from '@/config/imageSizes';
import type { ContentBlocks } from '@/domain/content';
import { homeThunk } from '@/state/home/homeOperations';
import { selectHomeState } from '@/state/home/homeSelectors';
import { Status } from '@/state/status';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';

const picture = (size: string, path?: string) => ({ uri: `${cloudinaryUrl}${size}/${path}` });

export const HomeScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { data, status } = useSelector(selectHomeState);
  const audience = useSelector(selectUserIsSocia) ? 'member' : 'customer';
  const load = () => void dispatch(homeThunk(audience));

  useEffect(() => {
    void dispatch(homeThunk(audience));
  }, [dispatch, audience]);

  if (!data.blocks.length && status === Status.FAILED) {
    return (
      <View style={styles.message}>
        <Text style={styles.text}>No pudimos cargar la tienda. Revisa tu conexión a internet.</Text>
        <Pressable role="button" style={styles.button} onPress={load}>
          <Text style={styles.buttonText}>Intentar de nuevo</Text>
        </Pressable>
      </View>
    );
  }
  return (
    <ScrollView style={styles.screen}>
      {data.blocks.map(({ position, content }) => (
        <Block key={position} {...content} />
      ))}
    </ScrollView>
  );
};

const Block = ({ block_banner, block_products, block_slider }: ContentBlocks) => (
  <View>
    {block_banner?.mobile_image && (
      <Image style={styles.banner} source={picture(sliderImageSize, block_banner.mobile_image)} />
    )}
    {block_slider && (
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {block_slider.items.map(({ mobile_image }) => (
          <Image
            key={mobile_image}
            style={styles.slide}
            source={picture(sliderImageSize, mobile_image)}
          />
        ))}
      </ScrollView>
    )}
    {block_products?.map(({ section, products }) => (
      <View key={section.title}>
        <Text style={styles.title}>{section.title}</Text>
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          {products.map(({ _id, _source }) => (
            <View key={_id} style={styles.product}>
              <Image
                style={styles.picture}
                source={picture(imageThumbnailSize, _source.images?.[0])}
                accessibilityLabel={_source.name}
              />
              <Text style={styles.text} numberOfLines={2}>
                {_source.name}
              </Text>
              <Text style={styles.price}>${_source.price_customer}</Text>
            </View>
          ))}
        </ScrollView>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  button: { backgroundColor: Colors.BRAND_PINK_500, borderRadius: 4, padding: 12 },
  buttonText: { color: Colors.WHITE, fontWeight: '700' },
  banner: { width: '100%', aspectRatio: 2 },
  slide: { width: 320, height: 180, margin: 4 },
  title: { fontSize: 18, fontWeight: '700', margin: 12, color: Colors.TEXT_BLACK_500 },
  product: { width: 150, marginLeft: 12, marginBottom: 16 },
  picture: { width: 150, height: 150 },
  text: { color: Colors.TEXT_BLACK_500 },
  price: { fontWeight: '700', color: Colors.TEXT_BLACK_500 },
});
