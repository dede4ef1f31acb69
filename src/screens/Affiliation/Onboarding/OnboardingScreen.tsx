import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { ConvertIntoSociaScreen } from '@/screens/Affiliation/ConvertIntoSocia/ConvertIntoSociaScreen';
import { RenewalFlow } from '@/screens/Affiliation/Renewal/RenewalFlow';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { selectPurchaseResult } from '@/state/order/orderSelectors';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { AffiliationFlow } from './AffiliationFlow';

/**
 * Where every way to a membership arrives. Who she is decides which one she goes: a member stays one, a
 * customer's account becomes a member's, and a visitor joins, or signs in first if she wants to renew.
 */
export const OnboardingScreen = ({
  navigation,
  route,
}: FlowScreenProps<AuthRoutes, 'Onboarding' | 'Reaffiliate' | 'ConvertIntoSocia'>) => {
  const { isRenew, referral_code }: NonNullable<AuthRoutes['Onboarding']> = route.params ?? {};
  const isSignedIn = useSelector(selectIsLoggedUser);
  const isSocia = useSelector(selectUserIsSocia);
  const wantsToRenew = Boolean(isRenew) || route.name === Routes.Reaffiliate;
  const hasBought = useSelector(selectPurchaseResult) !== 'open';
  // On her way she is signed in, and becomes a member.
  const [way, setWay] = useState(() => {
    if (isSocia) return 'renewal';
    if (isSignedIn) return 'conversion';
    return wantsToRenew ? 'signIn' : 'joining';
  });

  // The app has just heard of a payment that she made before.
  if (way === 'conversion' && isSocia && !hasBought) setWay('renewal');

  useEffect(() => {
    if (way === 'signIn') navigation.replace(Routes.Login, { previousScreen: Routes.Reaffiliate });
  }, [way, navigation]);

  if (way === 'renewal') return <RenewalFlow />;
  if (way === 'conversion') return <ConvertIntoSociaScreen />;
  if (way === 'signIn') return null;
  return <AffiliationFlow referralCode={referral_code} onClose={navigation.goBack} />;
};
