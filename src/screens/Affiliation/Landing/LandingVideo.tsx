import { StyleSheet, View } from 'react-native';
import { VideoWebView } from '@/components/VideoWebView/VideoWebView';
import { cloudinaryUrl } from '@/config/buildSettings';
import type { LandingVideo as Video } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';

/** Nothing where the shop has named no video. */
export const LandingVideo = ({ video, height }: { video?: Video; height: number }) =>
  video && (
    <View style={styles.place}>
      <View style={[styles.box, { height }]}>
        <VideoWebView
          embedURI={cloudinaryUrl + video.videoId}
          thumbnail={cloudinaryUrl + video.thumbnailImageUrl}
          // Its place is higher than most videos; the controls lie on black as well.
          backgroundColor={Colors.BLACK}
        />
      </View>
    </View>
  );

const styles = StyleSheet.create({
  place: { ...column, paddingHorizontal: 16 },
  box: { borderRadius: 8, overflow: 'hidden' },
});
