import { back, flat } from '@/navigation/headers/backHeaders';
import { lazyScreen } from '@/navigation/lazyScreen';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { LoginScreen } from '@/screens/Auth/Login/LoginScreen';
import { LoginPassStepScreen } from '@/screens/Auth/LoginPassStep/LoginPassStepScreen';

const ForgotPassScreen = lazyScreen<FlowScreenProps<AuthRoutes, 'ForgotPass'>>(
  async () => (await import('@/screens/Auth/ForgotPass/ForgotPassScreen')).ForgotPassScreen,
);
const ConfirmPassScreen = lazyScreen<FlowScreenProps<AuthRoutes, 'ConfirmPass'>>(
  async () => (await import('@/screens/Auth/ConfirmPass/ConfirmPassScreen')).ConfirmPassScreen,
);
const ReturnScreen = lazyScreen<FlowScreenProps<AuthRoutes, 'Return'>>(
  async () => (await import('@/screens/Auth/Return/ReturnScreen')).ReturnScreen,
);
const ResetPassScreen = lazyScreen<FlowScreenProps<AuthRoutes, 'ResetPass'>>(
  async () => (await import('@/screens/Auth/ResetPass/ResetPassScreen')).ResetPassScreen,
);
const RecoverPassStepScreen = lazyScreen<FlowScreenProps<AuthRoutes, 'RecoverPassStep'>>(
  async () =>
    (await import('@/screens/Auth/RecoverPassStep/RecoverPassStepScreen')).RecoverPassStepScreen,
);
const AccountActivationScreen = lazyScreen<FlowScreenProps<AuthRoutes, 'AccountActivation'>>(
  async () =>
    (await import('@/screens/Auth/AccountActivation/AccountActivationScreen'))
      .AccountActivationScreen,
);
const BlockedAccountScreen = lazyScreen<FlowScreenProps<AuthRoutes, 'BlockedAccount'>>(
  async () =>
    (await import('@/screens/Auth/BlockedAccount/BlockedAccountScreen')).BlockedAccountScreen,
);

const RegularUserSignInScreen = lazyScreen<FlowScreenProps<AuthRoutes, 'RegularUserSignIn'>>(
  async () =>
    (await import('@/screens/Affiliation/RegularUserSignIn/RegularUserSignInScreen'))
      .RegularUserSignInScreen,
);
const OnboardingScreen = lazyScreen<
  FlowScreenProps<AuthRoutes, 'Onboarding' | 'Reaffiliate' | 'ConvertIntoSocia'>
>(async () => (await import('@/screens/Affiliation/Onboarding/OnboardingScreen')).OnboardingScreen);
const plainHeader = back('', flat);

const AuthRouter: FlowRouter<AuthRoutes> = [
  { name: Routes.ForgotPass, component: ForgotPassScreen, options: plainHeader },
  { name: Routes.ConfirmPass, component: ConfirmPassScreen, options: plainHeader },
  { name: Routes.Return, component: ReturnScreen, options: plainHeader },
  { name: Routes.ResetPass, component: ResetPassScreen, options: plainHeader },
  { name: Routes.Login, component: LoginScreen, options: withoutHeader },
  { name: Routes.LoginPassStep, component: LoginPassStepScreen, options: withoutHeader },
  { name: Routes.RecoverPassStep, component: RecoverPassStepScreen, options: withoutHeader },
  { name: Routes.AccountActivation, component: AccountActivationScreen, options: withoutHeader },
  { name: Routes.BlockedAccount, component: BlockedAccountScreen, options: withoutHeader },
  { name: Routes.Onboarding, component: OnboardingScreen, options: withoutHeader },
  { name: Routes.Reaffiliate, component: OnboardingScreen, options: withoutHeader },
  { name: Routes.ConvertIntoSocia, component: OnboardingScreen, options: withoutHeader },
  { name: Routes.RegularUserSignIn, component: RegularUserSignInScreen, options: withoutHeader },
];

export const AuthNavigator = stackNavigator(AuthRouter, Routes.Login);
