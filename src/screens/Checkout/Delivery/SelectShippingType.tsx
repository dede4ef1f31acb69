import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import type { MissingLine } from '@/domain/availability';
import type { PickitData } from '@/domain/cart';
import { formatDeliveryEstimates } from '@/domain/delivery';
import type { AddressEstimate } from '@/domain/deliveryAddresses';
import { getDeliveryTypePrice } from '@/domain/deliveryChoice';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { selectCart } from '@/state/cart/cartSelectors';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';
import { tellShortage } from './tellShortage';

interface SelectShippingTypeProps {
  selectedTypeShippingIndex: DELIVERY_TYPE;
  disabled: boolean;
  onChange: (type: DELIVERY_TYPE) => void;
  /** Of the chosen address. */
  estimate?: AddressEstimate;
  /** The lines of the bag that can't be sent. */
  unavailable: MissingLine[];
  pickitData?: PickitData;
}

/** The ways in which an order can get to her, with their prices. */
export const SelectShippingType = ({
  selectedTypeShippingIndex,
  disabled,
  onChange,
  estimate,
  unavailable,
  pickitData,
}: SelectShippingTypeProps) => {
  const cart = useSelector(selectCart);
  const isMember = useSelector(selectUserIsSocia);
  const canShipToClients = useRemoteValue(remoteConfigs.shipOrderCustomerHouseFeature);
  const pointName = useRemoteValue(remoteConfigs.pickitServiceName)?.singular ?? '';
  const option = (type: DELIVERY_TYPE) => ({
    price: getDeliveryTypePrice(type, cart),
    isSelected: type === selectedTypeShippingIndex,
    disabled,
    onPress: () => onChange(type),
  });
  const home = (type: DELIVERY_TYPE) => (
    <>
      {/* It keeps a line's place, so that choosing another way moves nothing. */}
      <Text
        category="b2"
        aria-hidden={type !== selectedTypeShippingIndex}
        numberOfLines={type === selectedTypeShippingIndex ? undefined : 1}
        style={type !== selectedTypeShippingIndex && styles.hidden}
      >
        {formatDeliveryEstimates({ estimate })}
      </Text>
      {unavailable.length > 0 && (
        <Text category="b11" style={styles.warning}>
          {tellShortage(unavailable) ??
            (unavailable.length === 1
              ? '1 producto no disponible'
              : `${unavailable.length} productos no disponibles`)}
        </Text>
      )}
    </>
  );

  return (
    <View role="radiogroup" aria-label="Tipo de envío">
      <Option {...option(DELIVERY_TYPE.SOCIA_ADDRESS)} title="Entrega a domicilio">
        {home(DELIVERY_TYPE.SOCIA_ADDRESS)}
      </Option>
      <Option {...option(DELIVERY_TYPE.STORE_ADDRESS)} title="Entrega en Tienda">
        <Text category="b2">Listo para recoger mañana</Text>
      </Option>
      {isMember && canShipToClients && (
        <Option
          {...option(DELIVERY_TYPE.CONTACT_ADDRESS)}
          title="Entrega a domicilio de mi cliente"
        >
          {home(DELIVERY_TYPE.CONTACT_ADDRESS)}
        </Option>
      )}
      {Boolean(pickitData?.mapUrl && pickitData.uuid) && (
        <Option {...option(DELIVERY_TYPE.PICKIT_ADDRESS)} title={pointName} isNew>
          <Text category="b2" style={styles.besideBadge}>
            Recoge en un punto cercano a tu domicilio
          </Text>
        </Option>
      )}
    </View>
  );
};

interface OptionProps {
  title: string;
  /** In pesos. */
  price: number;
  isSelected: boolean;
  isNew?: boolean;
  disabled: boolean;
  onPress: () => void;
  children: ReactNode;
}

const Option = ({ title, price, isSelected, isNew, children, ...radio }: OptionProps) => (
  <Radio {...radio} framed checked={isSelected} style={styles.option}>
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text category="b4" style={styles.title}>
          {title}
        </Text>
        <DeliveryPriceSection price={price} />
      </View>
      {children}
    </View>
    {isNew && (
      <View style={styles.badge}>
        <Text category="b1" style={styles.new}>
          ¡NUEVO!
        </Text>
      </View>
    )}
  </Radio>
);

const DeliveryPriceSection = ({ price }: { price: number }) =>
  price === 0 ? (
    <Text category="b4">Gratis</Text>
  ) : (
    <Text category="b4" aria-label={`${price} pesos`}>
      {`$${price}`}
    </Text>
  );

const styles = StyleSheet.create({
  option: { marginBottom: 10 },
  texts: { flex: 1, gap: 4, marginLeft: 12 },
  hidden: { opacity: 0 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { width: '80%' },
  warning: { color: Colors.PRODUCTS_UNAVAILABLE },
  besideBadge: { paddingRight: 64 },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderTopLeftRadius: 5,
    backgroundColor: Colors.BRAND_GREEN_600,
  },
  new: { fontSize: 13, color: Colors.WHITE },
});
