import { PoliciesModal } from '@/components/PoliciesModal/PoliciesModal';
import { pickupPolicies } from './pickupPolicies';

interface StorePickupHelpModalProps {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}

export const StorePickupHelpModal = (props: StorePickupHelpModalProps) => (
  <PoliciesModal
    {...props}
    accessibilityLabel="Políticas de entrega y cancelación"
    policies={pickupPolicies}
    testID="modalStorePickupHelpID"
    contentTestID="storePickupHelpID"
  />
);
