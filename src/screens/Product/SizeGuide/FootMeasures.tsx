import { StyleSheet } from 'react-native';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { MeasuringPicture } from './MeasuringPicture';

export const FootMeasures = () => (
  <CustomScrollView contentContainerStyle={styles.content}>
    <Text category="b2">
      {
        'Mida la longitud de su pie colocando una regla plana en el piso directamente a lo largo de la parte interna de su pie desde el talón hasta los dedos de los pies.\n\nMida la distancia de A a B. El resultado en centímetros será el tamaño MEX'
      }
    </Text>
    <MeasuringPicture name="foot" label="La distancia de A, el talón, a B, los dedos" />
  </CustomScrollView>
);

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
});
