import { StyleSheet, View } from 'react-native';
import type { FlowScreenProps, TutorialsRoutes } from '@/routes/routeParams';
import { Colors } from '@/theme/colors';
import { VideoPlayer } from './VideoPlayer';

/** One tutorial over the whole screen. */
export const TutorialVideoScreen = ({
  navigation,
  route,
}: FlowScreenProps<TutorialsRoutes, 'TutorialVideo'>) => {
  const { videoUrl } = route.params ?? {};
  return (
    <View style={styles.screen}>
      {Boolean(videoUrl) && <VideoPlayer uri={videoUrl} onBack={navigation.goBack} />}
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.BLACK } });
