import { Fragment, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { AddressSheet } from '@/components/AddressSheet/AddressSheet';
import { ClientAddressSheet } from '@/components/ClientAddressSheet/ClientAddressSheet';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Radio } from '@/components/kit/Radio/Radio';
import { RowsSkeleton } from '@/components/kit/Skeleton/RowsSkeleton';
import { Text } from '@/components/kit/Text/Text';
import { UpdateEmailModal } from '@/components/UpdateEmailModal/UpdateEmailModal';
import type { CustomerAddress } from '@/domain/customer';
import { isEstimated } from '@/domain/deliveryAddresses';
import { getEstimatesForAddresses } from '@/state/checkout/checkoutStoresOperations';
import type { AppDispatch, RootState } from '@/state/store';
import { selectContactAddresses, selectUserAddresses } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import type { Status } from '@/utils/status';
import { useSheets } from '@/utils/useSheets';
import { ClientsWithoutAddress } from './ClientsWithoutAddress';
import { DeliveryAddressRow } from './DeliveryAddressRow';
import { Note } from './Note';
import type { AddressOption } from './useChosenAddress';

interface DeliveryAddressesProps {
  /** The addresses are those of her clients. */
  isContactDelivery: boolean;
  /** Her e-mail address is a valid one. */
  canBeReached: boolean;
  /** How far loading them has come. */
  status: Status;
  onRetry: () => void;
  options: AddressOption[];
  chosen?: AddressOption;
  disabled: boolean;
  /** How many pages she has scrolled through. */
  pages: number;
  onChoose: (id: CustomerAddress['id']) => void;
  /** Stands under the chosen address. */
  children: ReactNode;
}

/** A member can have hundreds of clients. */
const PAGE = 20;

/** The addresses to which an order can go, and the way to add and to mend one. */
export const DeliveryAddresses = ({
  isContactDelivery,
  canBeReached,
  status,
  onRetry,
  options,
  chosen,
  disabled,
  pages,
  onChoose,
  children,
}: DeliveryAddressesProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { sheet, showSheet, closeSheet } = useSheets<'add' | 'edit' | 'email'>();
  const hasFavorite = options.some(({ address }) => address.default_shipping);
  const isFavorite = ({ default_shipping }: CustomerAddress, index: number) =>
    !isContactDelivery && (hasFavorite ? default_shipping === true : index === 0);
  const [editedId, setEditedId] = useState<CustomerAddress['id']>();
  const edited = options.find(({ address }) => address.id === editedId)?.address;
  const edit = (id: CustomerAddress['id']) => {
    setEditedId(id);
    showSheet('edit');
  };
  /** Who adds an address here wants the order to go there. */
  const chooseAdded = () => {
    const select = isContactDelivery ? selectContactAddresses : selectUserAddresses;
    const added = select(getState()).find(
      ({ id }) => !options.some(({ address }) => address.id === id),
    );
    if (added) onChoose(added.id);
  };
  const Sheet = isContactDelivery ? ClientAddressSheet : AddressSheet;

  const shown = options.filter((option, index) => index < pages * PAGE || option === chosen);

  const postcodes = shown.map(({ address }) => address.postcode).join();
  const askForEstimates = () =>
    dispatch(getEstimatesForAddresses(shown.map(({ address }) => address.postcode)));
  const askAtFirst = useEffectEvent(() => void askForEstimates());
  // biome-ignore lint/correctness/useExhaustiveDependencies: only those in sight are asked for
  useEffect(() => askAtFirst(), [postcodes]);
  const [isAskingAgain, setAskingAgain] = useState(false);
  const askAgain = async () => {
    setAskingAgain(true);
    await askForEstimates();
    setAskingAgain(false);
  };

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
      {canBeReached ? (
        <Loadable
          status={status}
          data={shown}
          placeholder={<RowsSkeleton />}
          failure="No pudimos cargar las direcciones"
          onRetry={onRetry}
        >
          {(rows) =>
            rows.length > 0 && (
              <View role="radiogroup" aria-label="Dirección de envío" style={styles.place}>
                {rows.map(({ address, estimate, problems, isUsable }, index) => {
                  const isChosen = address.id === chosen?.address.id;
                  return (
                    <Fragment key={address.id}>
                      {index > 0 && <Divider />}
                      <View style={styles.line}>
                        <Radio
                          testID="select-radio"
                          checked={isChosen && isUsable}
                          disabled={disabled || !isUsable}
                          style={[styles.radio, problems.length > 0 && styles.undimmed]}
                          onPress={() => onChoose(address.id)}
                        >
                          <DeliveryAddressRow
                            address={address}
                            estimate={estimate}
                            isOutOfReach={problems.length > 0}
                            isSelected={isChosen && isUsable}
                            isFavorite={isFavorite(address, index)}
                          />
                        </Radio>
                        <LinkButton label="Editar" onPress={() => edit(address.id)} />
                      </View>
                      {problems.length > 0 && <Note texts={problems} />}
                      {isChosen && isUsable && children}
                    </Fragment>
                  );
                })}
                <Divider />
              </View>
            )
          }
        </Loadable>
      ) : (
        <>
          <Note
            texts={['Tu correo electrónico es inválido. Actualízalo en tu perfil para continuar']}
          />
          <LinkButton label="Cambiar mi correo" onPress={() => showSheet('email')} />
        </>
      )}
      {canBeReached && isContactDelivery && (
        <ClientsWithoutAddress
          // An address that she chose further down is shown on top of a full page.
          count={Math.max(0, pages * PAGE - shown.length)}
          onSave={chooseAdded}
        />
      )}
      {canBeReached && shown.some(({ estimate }) => estimate && !isEstimated(estimate)) && (
        <LinkButton
          label={isAskingAgain ? 'Consultando los envíos…' : 'Volver a consultar los envíos'}
          disabled={isAskingAgain}
          onPress={() => void askAgain()}
        />
      )}
      {canBeReached && (
        <LinkButton
          label="Añadir una nueva dirección"
          testID="add-address-button"
          onPress={() => showSheet('add')}
        />
      )}
      <Sheet isVisible={sheet === 'add'} onSave={chooseAdded} onClose={() => closeSheet('add')} />
      <Sheet
        isVisible={sheet === 'edit'}
        address={edited}
        // Whoever closes it without saving has only looked: the order goes where it went before.
        onSave={() => edited && onChoose(edited.id)}
        onClose={() => closeSheet('edit')}
      />
      <UpdateEmailModal isVisible={sheet === 'email'} toggleVisible={() => closeSheet('email')} />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { gap: 12 },
  quiet: { color: Colors.GRAY_800 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  radio: { flex: 1, alignItems: 'flex-start' },
  // Its texts are grey already: dimmed as well, nobody could read what there is to mend.
  undimmed: { opacity: 1 },
});
