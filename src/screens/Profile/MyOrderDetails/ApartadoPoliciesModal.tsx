import { layawayPolicies } from '@/components/PoliciesModal/layawayPolicies';
import { PoliciesModal } from '@/components/PoliciesModal/PoliciesModal';

interface ApartadoPoliciesModalProps {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}

export const ApartadoPoliciesModal = (props: ApartadoPoliciesModalProps) => (
  <PoliciesModal
    {...props}
    accessibilityLabel="Políticas de apartados"
    policies={layawayPolicies}
    contentTestID="apartadosPolicyID"
  />
);
