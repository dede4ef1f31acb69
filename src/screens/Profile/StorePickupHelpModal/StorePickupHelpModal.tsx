import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LegalTextSheet } from '@/components/InfoTexts/LegalTextSheet';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { PoliciesModal } from '@/components/PoliciesModal/PoliciesModal';
import { pickupPolicies } from './pickupPolicies';

interface StorePickupHelpModalProps {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}

/** What happens with an order at a store, and the way to the rules for whatever she sends back. */
export const StorePickupHelpModal = ({ isVisible, setIsVisible }: StorePickupHelpModalProps) => {
  const [isReturning, setReturning] = useState(false);
  return (
    <>
      <PoliciesModal
        isVisible={isVisible && !isReturning}
        setIsVisible={setIsVisible}
        accessibilityLabel="Políticas de entrega y cancelación"
        policies={pickupPolicies}
        testID="modalStorePickupHelpID"
        contentTestID="storePickupHelpID"
      >
        <LinkButton
          label="Ver plazos y reglas para cambios y devoluciones"
          underline
          style={styles.link}
          onPress={() => setReturning(true)}
        />
      </PoliciesModal>
      <LegalTextSheet
        text="returns"
        isVisible={isVisible && isReturning}
        handleClose={() => {
          setReturning(false);
          setIsVisible(false);
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({ link: { marginBottom: 16 } });
