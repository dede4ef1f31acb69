import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { FlowHeader } from '@/components/kit/FlowHeader/FlowHeader';
import { Failure } from '@/components/kit/Message/Failure';
import { Screen } from '@/components/kit/Screen/Screen';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { AlreadyMember } from '@/screens/Affiliation/AlreadyMember';
import { ConvertIntoSociaScreen } from '@/screens/Affiliation/ConvertIntoSocia/ConvertIntoSociaScreen';
import { RenewalFlow } from '@/screens/Affiliation/Renewal/RenewalFlow';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { selectConfirmedKind, selectPurchaseResult } from '@/state/order/orderSelectors';
import { confirmBoughtMembership } from '@/state/payment/confirmBought';
import { verifyUserRole } from '@/state/session/verifyUserRole';
import type { AppDispatch } from '@/state/store';
import { findMembershipEnd } from '@/state/user/userOperations';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';
import { leavePage } from '@/utils/useHeldPage';
import { AffiliationFlow } from './AffiliationFlow';

type Way = 'signIn' | 'joining' | 'conversion' | 'renewal' | 'unsure' | 'unread';

/**
 * Where every way to a membership arrives. Who she is decides which one she goes: a customer's account
 * becomes a member's, or is renewed where it was one before, and a visitor joins, or signs in first if she
 * wants to renew. What she has paid before is confirmed here, whatever she came for.
 */
export const OnboardingScreen = ({
  navigation,
  route,
}: FlowScreenProps<AuthRoutes, 'Onboarding' | 'Reaffiliate' | 'ConvertIntoSocia'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { isRenew, referral_code }: NonNullable<AuthRoutes['Onboarding']> = route.params ?? {};
  const isSignedIn = useSelector(selectIsLoggedUser);
  const isSocia = useSelector(selectUserIsSocia);
  const isBuying = useSelector(selectPurchaseResult) !== 'open';
  const confirmed = useSelector(selectConfirmedKind);
  const wantsToRenew = Boolean(isRenew) || route.name === Routes.Reaffiliate;
  // On her way she is signed in, and becomes a member.
  const [way, setWay] = useState<Way>(() => {
    if (!isSignedIn) return wantsToRenew ? 'signIn' : 'joining';
    if (!wantsToRenew) return 'conversion';
    return isSocia ? 'renewal' : 'unsure';
  });
  const close = () => leavePage(route.key, navigation.goBack);
  // Who she was when it was last asked what she has paid.
  const [asked, setAsked] = useState<'customer' | 'member'>();

  if (confirmed === 'renewal' && way !== 'renewal') setWay('renewal');
  if (confirmed === 'membership' && way === 'renewal') setWay('conversion');

  useEffect(() => {
    if (way === 'signIn') navigation.replace(Routes.Login, { previousScreen: Routes.Reaffiliate });
  }, [way, navigation]);

  // She is a customer again since her membership ran out, and renews it; or has never been a member. Where
  // that may not be told, she is taken at her word.
  useEffect(() => {
    if (way !== 'unsure') return;
    let isThere = true;
    void dispatch(findMembershipEnd('unknown'))
      .then((end) => (end ? 'renewal' : 'conversion'))
      .catch(() => 'unread' as const)
      .then((found) => {
        if (isThere) setWay(found);
      });
    return () => {
      isThere = false;
    };
  }, [way, dispatch]);

  // She may have joined elsewhere, or a till has taken her voucher. A visitor has nothing to ask for.
  useEffect(() => {
    if (way === 'conversion') void dispatch(verifyUserRole());
  }, [way, dispatch]);

  useEffect(() => {
    if (way !== 'conversion' && way !== 'renewal') return;
    let isThere = true;
    void dispatch(confirmBoughtMembership('membership', 'renewal')).finally(() => {
      if (isThere) setAsked(isSocia ? 'member' : 'customer');
    });
    return () => {
      isThere = false;
    };
  }, [way, isSocia, dispatch]);

  if (way === 'renewal') return <RenewalFlow />;
  if (way === 'signIn') return null;
  if (way === 'unsure') return <Looking />;
  if (way === 'unread') {
    return (
      <View style={whiteContainerStyles.container}>
        <FlowHeader title="Tu afiliación" current={0} stepsTitles={[]} onClose={close} />
        <Failure
          title="No pudimos consultar tu vigencia"
          onRetry={() => setWay('unsure')}
          style={styles.centre}
        />
      </View>
    );
  }
  if (way === 'joining') return <AffiliationFlow referralCode={referral_code} onClose={close} />;
  // She has joined elsewhere, unless the payment that she made here is about to be confirmed.
  const isMember = isSocia && !isBuying;
  if (isMember && asked !== 'customer') return asked ? <AlreadyMember /> : <Looking />;
  return <ConvertIntoSociaScreen />;
};

const Looking = () => (
  <Screen contentStyle={styles.centre}>
    <ActivityIndicator />
  </Screen>
);

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
