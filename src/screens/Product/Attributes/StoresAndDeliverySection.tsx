import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Calendar } from '@/assets/icons/Calendar';
import type { Icon } from '@/assets/icons/drawing';
import { Store } from '@/assets/icons/Store';
import { Truck } from '@/assets/icons/Truck';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { ProductAvailability } from '@/domain/availability';
import { selectPickupStoreName } from '@/state/product/productSelectors';
import { userDefaultAddressEstimatesSelector } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { formatStringDate } from '@/utils/dates';

interface StoresAndDeliverySectionProps {
  toggleStoresAvailabilityModal: () => void;
  /** How the chosen size can be bought. */
  availabilityType?: ProductAvailability;
  /** Whether the chosen store has the chosen size. */
  storeAvailable: boolean;
  /** How many pieces of the chosen size the store has. */
  availableProducts: number;
}

/** Whether the chosen size comes home, and whether the customer's store has it. */
export const StoresAndDeliverySection = ({
  toggleStoresAvailabilityModal,
  availabilityType,
  storeAvailable,
  availableProducts,
}: StoresAndDeliverySectionProps) => {
  const estimate = useSelector(userDefaultAddressEstimatesSelector);
  const storeName = useSelector(selectPickupStoreName);
  const { FULL, ONLINE, PICKUP } = ProductAvailability;
  const isDelivered = availabilityType === ONLINE || availabilityType === FULL;
  const isPickedUp = availabilityType === PICKUP || availabilityType === FULL;

  const pieces = availableProducts > 0 ? ` (${availableProducts} productos disponibles)` : '';
  const shortage = availableProducts > 0 ? 'Muy poco inventario' : 'No disponible';

  return (
    <View style={styles.box}>
      <Row Icon={Truck} isOpen={isDelivered}>
        {isDelivered ? (
          <Text category="b12">
            {'Disponible para entrega a domicilio \n'}
            <Text category="b13" style={styles.there}>
              {estimate}
            </Text>
          </Text>
        ) : (
          <Text category="b12" style={styles.gray}>
            Entrega a domicilio no disponible
          </Text>
        )}
      </Row>
      <Row Icon={Store} isOpen={isPickedUp}>
        {!storeName && <Text category="b12">Para ver disponibilidad en tienda y apartado</Text>}
        {storeName && !isPickedUp && (
          <Text category="b12" style={styles.gray}>
            No disponible para entrega en tienda y apartado
          </Text>
        )}
        {storeName && isPickedUp && storeAvailable && (
          <Text category="b12">
            {'Disponible para entrega en tienda y apartado en '}
            <Text category="b13" style={styles.there}>
              {storeName + pieces}
            </Text>
          </Text>
        )}
        {storeName && isPickedUp && !storeAvailable && (
          <Text category="b12" style={styles.missing}>
            {`${shortage} para entrega en tienda y apartado en ${storeName}`}
          </Text>
        )}
        {/* A tap on a store in the list of their stock would only offer to buy. */}
        {!storeName && (
          <StoreSelect
            customComponent={
              <Text category="b12" style={styles.choice}>
                Selecciona una tienda
              </Text>
            }
          />
        )}
        <LinkButton
          label="Ver disponibilidad en otras tiendas"
          category="b12"
          underline
          hitSlop={12}
          style={styles.link}
          onPress={toggleStoresAvailabilityModal}
        />
      </Row>
    </View>
  );
};

/** In place of all that, for what the shop doesn't have yet. */
export const NextArrival = ({ arrivalDate }: { arrivalDate: string | null }) => {
  const date = arrivalDate && formatStringDate(arrivalDate, 'yyyy-MM-dd HH:mm:ss', 'dd/MM/yyyy');
  return (
    <View style={styles.box}>
      <Row Icon={Calendar} isOpen>
        <Text category="b11">¡Disponible próximamente!</Text>
        {date && (
          <>
            <Text category="b12">{`A partir del ${date}`}</Text>
            <Text category="b15" style={styles.gray}>
              * Sujeto a disponibilidad en tienda
            </Text>
          </>
        )}
      </Row>
    </View>
  );
};

interface RowProps {
  Icon: Icon;
  /** This way is open to her. */
  isOpen: boolean;
  children: ReactNode;
}

const Row = ({ Icon, isOpen, children }: RowProps) => (
  <View style={styles.row}>
    <Icon width={24} height={24} color={isOpen ? Colors.TEXT_BLACK_500 : Colors.GRAY_600} />
    <View style={styles.texts}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  box: { ...panel, gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  there: { color: Colors.BRAND_GREEN_700 },
  missing: { color: Colors.BRAND_RED_700 },
  gray: { color: Colors.GRAY_800 },
  link: { alignSelf: 'flex-start', marginTop: 4 },
  choice: { paddingVertical: 12, color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
});
