import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { AffiliationFlow } from './AffiliationFlow';

/** Joining as a member. */
export const OnboardingScreen = ({
  navigation,
}: FlowScreenProps<AuthRoutes, 'Onboarding' | 'Reaffiliate'>) => (
  <AffiliationFlow onClose={navigation.goBack} />
);
