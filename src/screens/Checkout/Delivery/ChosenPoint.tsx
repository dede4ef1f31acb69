import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import { formatDeliveryEstimates } from '@/domain/delivery';
import type { PickitPoint } from '@/domain/pickupPoint';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';

interface ChosenPointProps {
  point: Partial<PickitPoint>;
  onEdit: () => void;
  /** What she can add to the delivery. */
  children: ReactNode;
}

/** The shop in which her parcel waits for her. */
export const ChosenPoint = ({ point, onEdit, children }: ChosenPointProps) => {
  const name = useRemoteValue(remoteConfigs.pickitServiceName)?.singular ?? '';
  return (
    <View style={styles.place}>
      <Text category="t2" role="heading">{`${name} seleccionado`}</Text>
      <Text category="b11" style={styles.quiet}>
        {`Recuerda verificar la dirección del ${name} seleccionado`}
      </Text>
      <View style={styles.line}>
        <Text category="h6" style={styles.name}>
          {point.name}
        </Text>
        <LinkButton
          label={`Editar ${name}`}
          category="p1"
          underline
          textAlign="right"
          style={styles.edit}
          textStyle={styles.editText}
          onPress={onEdit}
        />
      </View>
      <Text category="p1" style={styles.quiet}>
        {point.direccion}
      </Text>
      <Text category="b11" style={styles.estimate}>
        {formatDeliveryEstimates({ useDefault: true })}
      </Text>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  place: { gap: 8 },
  quiet: { color: Colors.GRAY_800 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { width: '60%' },
  edit: { flex: 1 },
  editText: { fontWeight: 'bold', color: Colors.BRAND_BLUE_400 },
  estimate: { color: Colors.BRAND_GREEN_700 },
});
