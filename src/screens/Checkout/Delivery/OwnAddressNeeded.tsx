import { View } from 'react-native';
import { AddressSheet } from '@/components/AddressSheet/AddressSheet';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { useSheet } from '@/utils/useSheet';
import { Note } from './Note';

/** An order that goes to somebody else's door is still billed to hers. */
export const OwnAddressNeeded = ({ isMissing }: { isMissing: boolean }) => {
  const { isOpen, open, close } = useSheet();
  return (
    <>
      {isMissing && (
        <View style={{ gap: 12 }}>
          <Note texts={['Para continuar, añade también tu dirección de facturación']} />
          <LinkButton label="Añadir mi dirección" onPress={open} />
        </View>
      )}
      <AddressSheet isVisible={isOpen} isOnlyNamed onClose={close} />
    </>
  );
};
