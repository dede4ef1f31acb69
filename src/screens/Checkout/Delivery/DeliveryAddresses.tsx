import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AddressSheet } from '@/components/AddressSheet/AddressSheet';
import { ClientAddressSheet } from '@/components/ClientAddressSheet/ClientAddressSheet';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import type { CustomerAddress } from '@/domain/customer';
import { getEstimatesForAddresses } from '@/state/checkoutStores/checkoutStoresOperations';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { useSheets } from '@/utils/useSheets';
import { DeliveryAddressRow } from './DeliveryAddressRow';
import { Note } from './Note';
import type { AddressOption } from './useChosenAddress';

interface DeliveryAddressesProps {
  /** The addresses are those of her clients. */
  isContactDelivery: boolean;
  /** Her e-mail address is a valid one. */
  canBeReached: boolean;
  options: AddressOption[];
  chosen?: AddressOption;
  disabled: boolean;
  onChoose: (id: CustomerAddress['id']) => void;
  /** Stands below the chosen address. */
  children: ReactNode;
}

/** The addresses to which an order can go, and the way to add and to mend one. */
export const DeliveryAddresses = ({
  isContactDelivery,
  canBeReached,
  options,
  chosen,
  disabled,
  onChoose,
  children,
}: DeliveryAddressesProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { sheet, showSheet, closeSheet } = useSheets<'add' | 'edit'>();
  const hasFavorite = options.some(({ address }) => address.default_shipping);
  const isFavorite = ({ default_shipping }: CustomerAddress, index: number) =>
    !isContactDelivery && (hasFavorite ? default_shipping === true : index === 0);
  const edit = (id: CustomerAddress['id']) => {
    onChoose(id);
    showSheet('edit');
  };
  const Sheet = isContactDelivery ? ClientAddressSheet : AddressSheet;

  return (
    <View testID="addresses-main-container" style={styles.place}>
      <Text category="t2" role="heading">
        Seleccione una dirección de envío
      </Text>
      {isContactDelivery && (
        <Text category="b11" style={styles.quiet}>
          DIRECCIONES DE MIS CLIENTES
        </Text>
      )}
      <Divider />
      {!canBeReached && (
        <Note
          texts={['Tu correo electrónico es inválido. Actualízalo en tu perfil para continuar']}
        />
      )}
      {canBeReached && (
        <View role="radiogroup" aria-label="Dirección de envío" style={styles.place}>
          {options.map(({ address, estimate, isPending, problems }, index) => {
            const isUsable = !isPending && problems.length === 0;
            const isChosen = address.id === chosen?.address.id;
            return (
              <Fragment key={address.id}>
                {index > 0 && <Divider />}
                <View style={styles.line}>
                  <Radio
                    testID="select-radio"
                    checked={isChosen && isUsable}
                    disabled={disabled || !isUsable}
                    style={styles.radio}
                    onPress={() => onChoose(address.id)}
                  >
                    <DeliveryAddressRow
                      address={address}
                      estimate={estimate}
                      isSelected={isChosen && isUsable}
                      isFavorite={isFavorite(address, index)}
                    />
                  </Radio>
                  <LinkButton label="Editar" onPress={() => edit(address.id)} />
                </View>
                {problems.length > 0 && <Note texts={problems} />}
                {isChosen && isUsable && !isContactDelivery && children}
              </Fragment>
            );
          })}
        </View>
      )}
      {options.length > 0 && <Divider />}
      {canBeReached && options.some(({ isUnknown }) => isUnknown) && (
        <LinkButton
          label="Volver a consultar los envíos"
          onPress={() => void dispatch(getEstimatesForAddresses())}
        />
      )}
      {canBeReached && (
        <LinkButton
          label="Añadir una nueva dirección"
          testID="add-address-button"
          onPress={() => showSheet('add')}
        />
      )}
      <Sheet isVisible={sheet === 'add'} onClose={() => closeSheet('add')} />
      <Sheet
        isVisible={sheet === 'edit'}
        address={chosen?.address}
        onClose={() => closeSheet('edit')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { gap: 12 },
  quiet: { color: Colors.GRAY_800 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  radio: { flex: 1, alignItems: 'flex-start' },
});
