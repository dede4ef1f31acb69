import { StyleSheet, View } from 'react-native';
import { SelectModal } from '@/components/kit/SelectModal/SelectModal';
import { Text } from '@/components/kit/Text/Text';
import { CATALOG_VALIDITY } from '@/config/constants';

const LABEL = 'Seleccionar vigencia';

interface ValiditySelectProps {
  days: number;
  onSelect: (days: number) => void;
}

/** How long the prices of a catalog hold. */
export const ValiditySelect = ({ days, onSelect }: ValiditySelectProps) => (
  <View style={styles.section}>
    <Text category="t2" role="heading">
      Selecciona la vigencia del catálogo
    </Text>
    <Text category="b2">Confirma la vigencia del catalogo que deseas.</Text>
    <SelectModal
      accessibilityLabel={LABEL}
      title={LABEL}
      placeholder={LABEL}
      height={250}
      items={CATALOG_VALIDITY}
      defaultValue={CATALOG_VALIDITY.find(({ id }) => id === days)?.name}
      onSelect={(picked) => {
        const validity = CATALOG_VALIDITY.find(({ name }) => name === picked);
        if (validity) onSelect(validity.id);
      }}
    />
  </View>
);

const styles = StyleSheet.create({ section: { gap: 8 } });
