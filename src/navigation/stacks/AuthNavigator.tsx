import { ComingSoon } from '@/navigation/ComingSoon';
import { backHeader } from '@/navigation/headers/backHeaders';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { AuthRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { LoginScreen } from '@/screens/Login/LoginScreen';
import { LoginPassStepScreen } from '@/screens/LoginPassStep/LoginPassStepScreen';

export const AuthRouter: FlowRouter<AuthRoutes> = [
  { name: Routes.ForgotPass, component: ComingSoon, options: backHeader },
  { name: Routes.ConfirmPass, component: ComingSoon, options: backHeader },
  { name: Routes.Return, component: ComingSoon, options: backHeader },
  { name: Routes.Login, component: LoginScreen, options: withoutHeader },
  { name: Routes.LoginPassStep, component: LoginPassStepScreen, options: withoutHeader },
  { name: Routes.RecoverPassStep, component: ComingSoon, options: withoutHeader },
  { name: Routes.AccountActivation, component: ComingSoon, options: withoutHeader },
  { name: Routes.BlockedAccount, component: ComingSoon, options: withoutHeader },
  { name: Routes.Onboarding, component: ComingSoon, options: withoutHeader },
  { name: Routes.Reaffiliate, component: ComingSoon, options: withoutHeader },
  { name: Routes.ConvertIntoSocia, component: ComingSoon, options: withoutHeader },
  { name: Routes.RegularUserSignIn, component: ComingSoon, options: withoutHeader },
];

export const AuthNavigator = stackNavigator(AuthRouter, Routes.Login);
