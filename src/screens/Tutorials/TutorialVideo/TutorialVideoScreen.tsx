import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { FlowScreenProps, TutorialsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { setTutorialsVisible } from '@/state/user/userSlice';
import { Colors } from '@/theme/colors';
import { VideoPlayer } from './VideoPlayer';

/** One tutorial over the whole screen. */
export const TutorialVideoScreen = ({
  navigation,
  route,
}: FlowScreenProps<TutorialsRoutes, 'TutorialVideo'>) => {
  const dispatch = useDispatch();
  const { videoUrl, prevRoute } = route.params ?? {};

  // The list below brings the tutorials button back by itself.
  const isOpenedByButton = prevRoute !== Routes.TutorialsHome;
  useEffect(() => {
    if (!isOpenedByButton) return;
    dispatch(setTutorialsVisible(false));
    return () => void dispatch(setTutorialsVisible(true));
  }, [dispatch, isOpenedByButton]);

  return (
    <View style={styles.screen}>
      {Boolean(videoUrl) && <VideoPlayer uri={videoUrl} onBack={navigation.goBack} />}
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.BLACK } });
