import { useState } from 'react';
import { View } from 'react-native';
import { AddressSheet } from '@/components/AddressSheet/AddressSheet';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import type { CustomerAddress } from '@/domain/customer';
import { useSheet } from '@/utils/useSheet';
import { Note } from './Note';

interface OwnAddressNeededProps {
  /** Hers, if she has one. */
  address?: CustomerAddress;
  /** It lacks nothing. */
  isComplete: boolean;
}

/** An order that goes to somebody else's door is still billed to hers. */
export const OwnAddressNeeded = ({ address, isComplete }: OwnAddressNeededProps) => {
  const { isOpen, open, close } = useSheet();
  // The sheet stays the same while it closes.
  const [edited, setEdited] = useState<CustomerAddress>();
  const mend = () => {
    setEdited(address);
    open();
  };
  return (
    <>
      {!isComplete && (
        <View style={{ gap: 12 }}>
          <Note
            texts={[
              address
                ? 'Para continuar, corrige tu dirección de facturación'
                : 'Para continuar, añade también tu dirección de facturación',
            ]}
          />
          <LinkButton
            label={address ? 'Corregir mi dirección' : 'Añadir mi dirección'}
            onPress={mend}
          />
        </View>
      )}
      <AddressSheet isVisible={isOpen} address={edited} isOnlyNamed onClose={close} />
    </>
  );
};
