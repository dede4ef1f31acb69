import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { Picture } from '@/components/kit/Picture/Picture';
import { useProportion } from '@/components/kit/Picture/useProportion';
import { Text } from '@/components/kit/Text/Text';
import { VideoWebView } from '@/components/VideoWebView/VideoWebView';
import type { AppInfoContent } from '@/domain/content';
import { getAppGuide } from '@/services/appGuideService';
import { Colors } from '@/theme/colors';

interface AppGuideSheetProps {
  isVisible: boolean;
  handleClose: () => void;
}

export const AppGuideSheet = ({ isVisible, handleClose }: AppGuideSheetProps) => {
  const [guide, setGuide] = useState<AppInfoContent>();
  useEffect(() => {
    void getAppGuide().then(setGuide);
  }, []);
  return (
    <BottomSheetModal
      accessibilityLabel="Conoce tu APP"
      isVisible={isVisible}
      handleClose={handleClose}
      fullScreen
      showCloseButton
      closeButtonColor={Colors.BLACK}
      closeButtonStyle={styles.close}
      testID="app-tutorial-modal"
      closeButtonTestID="app-tutorial-modal-close-button"
    >
      {guide ? (
        <Guide {...guide} />
      ) : (
        <View style={styles.waiting}>
          <ActivityIndicator />
        </View>
      )}
    </BottomSheetModal>
  );
};

const Guide = ({ header, content }: AppInfoContent) => (
  <CustomScrollView contentContainerStyle={styles.content}>
    {header && (
      <View style={styles.header}>
        <Picture uri={header.image} fit="cover" />
        <LinearGradient colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.83)']} style={styles.titles}>
          <Text category="t3" role="heading" style={styles.white}>
            {header.title}
          </Text>
          <Text category="b3" style={styles.white}>
            {header.subtitle}
          </Text>
        </LinearGradient>
      </View>
    )}
    {content.map(({ position, title, subtitle, video }, index) => (
      <View key={`${position}-${title}`}>
        {index > 0 && <Divider style={styles.divider} />}
        <Text category="t0" role="heading" style={styles.title}>
          {title}
        </Text>
        <GuideVideo uri={video} title={title} />
        <Text category="b3" style={styles.subtitle}>
          {subtitle}
        </Text>
      </View>
    ))}
  </CustomScrollView>
);

const GuideVideo = ({ uri, title }: { uri: string; title: string }) => {
  const { proportion, measure } = useProportion(uri, 16 / 9);
  return (
    <View style={[styles.video, { aspectRatio: proportion }]}>
      <VideoWebView
        embedURI={uri}
        accessibilityLabel={title}
        backgroundColor={Colors.WHITE}
        playsInLine
        onMeasure={measure}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  close: { top: 10, right: 10, padding: 11, borderRadius: 18, backgroundColor: Colors.WHITE },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { paddingBottom: 40 },
  header: { height: 500 },
  titles: { flex: 1, justifyContent: 'flex-end', gap: 8, padding: 24 },
  white: { textAlign: 'center', color: Colors.WHITE },
  divider: { marginHorizontal: 16, marginTop: 32 },
  title: { marginTop: 32, marginBottom: 16, marginHorizontal: 24, textAlign: 'center' },
  video: { maxWidth: '100%', maxHeight: 500, alignSelf: 'center', width: '100%' },
  subtitle: { marginTop: 16, marginHorizontal: 24, textAlign: 'center' },
});
