import { ComingSoon } from '@/navigation/ComingSoon';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { TutorialsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const TutorialsRouter: FlowRouter<TutorialsRoutes> = [
  { name: Routes.TutorialsHome, component: ComingSoon, options: withoutHeader },
  { name: Routes.TutorialVideo, component: ComingSoon, options: withoutHeader },
];

export const TutorialsNavigator = stackNavigator(TutorialsRouter, Routes.TutorialsHome);
