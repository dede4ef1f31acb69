/*
 * Presents up to two videos of successful members under a heading of their own. An empty list
 * gives false, which React draws as nothing, so the heading and its grey band go away with the
 * videos. With one video the second LandingVideo receives undefined and leaves no hole.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import type { LandingVideo as Video } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';
import { LandingVideo } from './LandingVideo';

/** Members who have made it, in their own words. */
export const SuccessfulStories = ({ videos }: { videos: Video[] }) =>
  videos.length > 0 && (
    <View style={styles.section}>
      <Text category="t1" role="heading" style={styles.centred}>
        Historias de Éxito
      </Text>
      <Text category="b3" style={[styles.centred, styles.quiet]}>
        Escucha como algunas de nuestras socias más exitosas lograron alcanzar su independencia
        financiera y una vida laboral flexible con Corvessa
      </Text>
      <LandingVideo video={videos[0]} height={200} />
      <LandingVideo video={videos[1]} height={200} />
    </View>
  );

/**
 * The padding belongs to the section itself, so the grey background reaches 32 above and below its
 * content.
 */
const styles = StyleSheet.create({
  section: { gap: 16, paddingVertical: 32, backgroundColor: Colors.GRAY_200 },
  centred: { textAlign: 'center', paddingHorizontal: 16 },
  quiet: { color: Colors.GRAY_800 },
});
