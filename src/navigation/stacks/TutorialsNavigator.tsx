import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { TutorialsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const TutorialsRouter: FlowRouter<TutorialsRoutes> = [
  { name: Routes.TutorialsHome, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.TutorialVideo, component: UpcomingScreen, options: withoutHeader },
];

export const TutorialsNavigator = stackNavigator(TutorialsRouter, Routes.TutorialsHome);
