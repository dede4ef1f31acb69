import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';

interface TooltipProps {
  isFirstStep: boolean;
  isLastStep: boolean;
  handleNext: () => void;
  handlePrev: () => void;
  handleStop: () => void;
  currentStep?: { title: string; text: string };
  labels?: { skip?: string; previous?: string; finish?: string; next?: string };
}

/** What a tour says about the place that it shows, and the ways on. */
export const TooltipCustom = ({
  isFirstStep,
  isLastStep,
  handleNext,
  handlePrev,
  handleStop,
  currentStep,
  labels = {},
}: TooltipProps) => (
  <View style={styles.card}>
    {currentStep && (
      <View style={styles.texts}>
        <Text category="b4" role="heading">
          {currentStep.title}
        </Text>
        <Text testID="stepDescription" style={styles.text}>
          {currentStep.text}
        </Text>
      </View>
    )}
    <View style={styles.bar}>
      {!isLastStep && <TourButton label={labels.skip || 'Omitir'} onPress={handleStop} />}
      {!isFirstStep && <TourButton label={labels.previous || 'Regresar'} onPress={handlePrev} />}
      {isLastStep ? (
        <TourButton label={labels.finish || 'Terminar'} onPress={handleStop} isFramed />
      ) : (
        <TourButton label={labels.next || 'Continuar'} onPress={handleNext} isFramed />
      )}
    </View>
  </View>
);

interface TourButtonProps {
  label: string;
  onPress: () => void;
  isFramed?: boolean;
}

const TourButton = ({ label, onPress, isFramed }: TourButtonProps) => (
  <Touchable
    role="button"
    style={[styles.button, isFramed ? styles.framed : styles.plain]}
    onPress={onPress}
  >
    <Text category="b1">{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: 480,
    alignSelf: 'center',
    padding: 16,
    borderRadius: 20,
    backgroundColor: Colors.WHITE,
  },
  texts: { gap: 16 },
  text: { textAlign: 'justify' },
  bar: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 10 },
  button: { minHeight: 44, justifyContent: 'center', padding: 4 },
  plain: { marginHorizontal: 12 },
  framed: { margin: 4, paddingHorizontal: 12, borderWidth: 1, borderRadius: 4 },
});
