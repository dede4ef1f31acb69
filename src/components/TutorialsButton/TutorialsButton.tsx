import type { NavigationContainerRef } from '@react-navigation/native';
import { type RefObject, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { PhoneIcon } from '@/assets/icons/PhoneIcon';
import type { TutorialSection } from '@/config/defaultTutorials';
import { remoteConfigs } from '@/config/remoteConfig';
import { openFlow } from '@/routes/places';
import type { RootRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectTutorialsEnabled } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';
import { useButtonPlace } from './useButtonPlace';

interface TutorialsButtonProps {
  navigationRef: RefObject<NavigationContainerRef<RootRoutes> | null>;
}

/** Nothing may lie over the provider's own buttons, nor over the tutorials' own. */
const without: string[] = [Routes.Tutorials, Routes.MercadoPagoFlow];

const isAvailable = ({ available }: { available?: boolean }) => available === true;

/** Floats over every screen and explains the one below it, while there is something to explain. */
export const TutorialsButton = ({ navigationRef }: TutorialsButtonProps) => {
  const flow = useOpenFlow(navigationRef);
  const isWanted = useSelector(selectTutorialsEnabled);
  const sections = useRemoteValue(remoteConfigs.appTutorialsVideos).filter(isAvailable);
  const { isAtEdge, ...place } = useButtonPlace({ isInShop: flow === Routes.BottomTabNavigator });
  if (without.includes(flow) || !isWanted || sections.length === 0) return null;

  const openHome = () => {
    const screenName = navigationRef.current?.getCurrentRoute()?.name;
    openFlow('Tutorials', { screen: 'TutorialsHome', params: { screenName } });
  };

  const openVideo = () => {
    const videoUrl = findVideo(sections, navigationRef.current?.getCurrentRoute()?.name);
    if (!videoUrl) return openHome();
    openFlow('Tutorials', { screen: 'TutorialVideo', params: { videoUrl } });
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

/** What lies on top: the shop with its tabs, or a flow above it. */
const useOpenFlow = (navigationRef: TutorialsButtonProps['navigationRef']) =>
  useSyncExternalStore(
    (onChange) => navigationRef.current?.addListener('state', onChange) ?? (() => {}),
    () => navigationRef.current?.getRootState()?.routes.at(-1)?.name ?? Routes.BottomTabNavigator,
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
