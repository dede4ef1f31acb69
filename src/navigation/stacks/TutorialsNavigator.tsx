import { lazyScreen } from '@/navigation/lazyScreen';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { FlowScreenProps, TutorialsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const TutorialsHomeScreen = lazyScreen<FlowScreenProps<TutorialsRoutes, 'TutorialsHome'>>(
  async () =>
    (await import('@/screens/Tutorials/TutorialsHome/TutorialsHomeScreen')).TutorialsHomeScreen,
);

const TutorialVideoScreen = lazyScreen<FlowScreenProps<TutorialsRoutes, 'TutorialVideo'>>(
  async () =>
    (await import('@/screens/Tutorials/TutorialVideo/TutorialVideoScreen')).TutorialVideoScreen,
);

const TutorialsRouter: FlowRouter<TutorialsRoutes> = [
  { name: Routes.TutorialsHome, component: TutorialsHomeScreen, options: withoutHeader },
  { name: Routes.TutorialVideo, component: TutorialVideoScreen, options: withoutHeader },
];

export const TutorialsNavigator = stackNavigator(TutorialsRouter, Routes.TutorialsHome);
