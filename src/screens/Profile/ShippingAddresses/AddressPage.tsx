import {
  type ComponentProps,
  type ComponentType,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useState,
} from 'react';
import { StyleSheet } from 'react-native';
import type { AddressSheetProps } from '@/components/AddressSheet/AddressSheet';
import { Button } from '@/components/kit/Button/Button';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { RowsSkeleton } from '@/components/kit/Skeleton/RowsSkeleton';
import { Text } from '@/components/kit/Text/Text';
import type { CustomerAddress } from '@/domain/customer';
import type { Status } from '@/utils/status';
import { useSheets } from '@/utils/useSheets';

interface AddressPageProps extends Omit<ComponentProps<typeof Screen>, 'footer' | 'children'> {
  title?: string;
  status: Status;
  addresses: CustomerAddress[];
  load: () => void;
  failure: string;
  empty?: ReactNode;
  /** In which one is added or changed. */
  Sheet: ComponentType<AddressSheetProps>;
  children: (addresses: CustomerAddress[], edit: (address: CustomerAddress) => void) => ReactNode;
}

/** Addresses, read anew each time, and the ways to add and to change one. */
export const AddressPage = ({
  title,
  status,
  addresses,
  load,
  failure,
  empty,
  Sheet,
  children,
  ...screen
}: AddressPageProps) => {
  const { sheet, showSheet, closeSheet } = useSheets<'add' | 'edit'>();
  const [edited, setEdited] = useState<CustomerAddress>();
  const edit = (address: CustomerAddress) => {
    setEdited(address);
    showSheet('edit');
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  return (
    <Screen
      {...screen}
      footer={
        <Button
          size="large"
          testID="shippingAddressesAddAddressID"
          onPress={() => showSheet('add')}
        >
          Añadir una nueva dirección
        </Button>
      }
    >
      {title && (
        <Text category="t2" role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <Loadable
        status={status}
        data={addresses}
        placeholder={<RowsSkeleton />}
        failure={failure}
        onRetry={load}
        empty={empty}
      >
        {(shown) => children(shown, edit)}
      </Loadable>
      <Sheet isVisible={sheet === 'add'} onClose={() => closeSheet('add')} />
      <Sheet isVisible={sheet === 'edit'} address={edited} onClose={() => closeSheet('edit')} />
    </Screen>
  );
};

const styles = StyleSheet.create({ title: { marginBottom: 8 } });
