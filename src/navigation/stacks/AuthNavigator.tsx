import { backHeader } from '@/navigation/headers/backHeaders';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { AuthRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { LoginScreen } from '@/screens/Login/LoginScreen';
import { LoginPassStepScreen } from '@/screens/LoginPassStep/LoginPassStepScreen';

export const AuthRouter: FlowRouter<AuthRoutes> = [
  { name: Routes.ForgotPass, component: UpcomingScreen, options: backHeader },
  { name: Routes.ConfirmPass, component: UpcomingScreen, options: backHeader },
  { name: Routes.Return, component: UpcomingScreen, options: backHeader },
  { name: Routes.Login, component: LoginScreen, options: withoutHeader },
  { name: Routes.LoginPassStep, component: LoginPassStepScreen, options: withoutHeader },
  { name: Routes.RecoverPassStep, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.AccountActivation, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.BlockedAccount, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.Onboarding, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.Reaffiliate, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.ConvertIntoSocia, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.RegularUserSignIn, component: UpcomingScreen, options: withoutHeader },
];

export const AuthNavigator = stackNavigator(AuthRouter, Routes.Login);
