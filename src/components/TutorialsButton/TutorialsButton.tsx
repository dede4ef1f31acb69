import type { NavigationContainerRef } from '@react-navigation/native';
import { type RefObject, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { PhoneIcon } from '@/assets/icons/PhoneIcon';
import type { TutorialSection } from '@/config/defaultTutorials';
import { remoteConfigs } from '@/config/remoteConfig';
import { openFlow } from '@/routes/places';
import type { RootRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectTutorialsButtonVisible, selectTutorialsEnabled } from '@/state/user/userSelectors';
import { setTutorialsVisible } from '@/state/user/userSlice';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';
import { useButtonPlace } from './useButtonPlace';

interface TutorialsButtonProps {
  navigationRef: RefObject<NavigationContainerRef<RootRoutes> | null>;
}

const isAvailable = ({ available }: { available?: boolean }) => available === true;

/** Floats over every screen and explains the one below it, while there is something to explain. */
export const TutorialsButton = ({ navigationRef }: TutorialsButtonProps) => {
  const dispatch = useDispatch();
  const isShown = useSelector(selectTutorialsButtonVisible);
  const isWanted = useSelector(selectTutorialsEnabled);
  const sections = useRemoteValue(remoteConfigs.appTutorialsVideos).filter(isAvailable);
  const { isAtEdge, ...place } = useButtonPlace({ isInShop: useIsInShop(navigationRef) });
  if (!isShown || !isWanted || sections.length === 0) return null;

  const openHome = () => {
    const screenName = navigationRef.current?.getCurrentRoute()?.name;
    openFlow('Tutorials', { screen: 'TutorialsHome', params: { screenName } });
    dispatch(setTutorialsVisible(false));
  };

  const openVideo = () => {
    const videoUrl = findVideo(sections, navigationRef.current?.getCurrentRoute()?.name);
    if (!videoUrl) return openHome();
    openFlow('Tutorials', { screen: 'TutorialVideo', params: { videoUrl } });
    dispatch(setTutorialsVisible(false));
  };

  return (
    <Pressable
      role="button"
      aria-label="Tutoriales"
      style={({ pressed }) => [
        styles.button,
        place,
        isAtEdge && styles.atEdge,
        pressed && styles.pressed,
      ]}
      onPress={openHome}
      onLongPress={openVideo}
    >
      <PhoneIcon />
    </Pressable>
  );
};

/** Whether the tabs are on show, and no flow above them. */
const useIsInShop = (navigationRef: TutorialsButtonProps['navigationRef']) =>
  useSyncExternalStore(
    (onChange) => navigationRef.current?.addListener('state', onChange) ?? (() => {}),
    () => {
      const open = navigationRef.current?.getRootState()?.routes.at(-1)?.name;
      return !open || open === Routes.BottomTabNavigator;
    },
  );

/** The first video about a screen. */
const findVideo = (sections: TutorialSection[], screenName?: string) =>
  sections
    .filter(({ screen }) => screen === screenName)
    .flatMap(({ video }) => video)
    .find(isAvailable)?.url;

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: Colors.BRAND_PINK_500,
    boxShadow: `-4px 5px 3px ${Colors.BLACK}33`,
  },
  atEdge: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  pressed: { backgroundColor: Colors.STATE_PRIMARY_ACTIVE },
});
